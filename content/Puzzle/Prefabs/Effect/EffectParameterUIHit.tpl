base Puzzle/Prefabs/Effect/EffectPieceShine

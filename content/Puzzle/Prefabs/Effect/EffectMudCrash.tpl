base Puzzle/Prefabs/Effect/EffectMudSplash

each way: Up Down Left Right; view: Back Front Side Side; flip: 1 1 -1 1; turn: 0 180 90 270; x: 0 0 0.2 -0.2; numberX: 0 0 0.24 -0.24; numberY: -0.24 -0.24 -0.21 -0.21
// The window fills up with every piece, and the number says how many it still wants.
SortingGroup
/Root
  Animator Asset=Puzzle/Prefabs/Objects/LawnMower/LawnMower
  /Way  turn {turn}
    /Arrow  at 0 0.62  scale 0.8
      SpriteRenderer Sprite=Puzzle/Images/Gimmick/LawnMowerArrow Order=7
  /Car  scale {flip} 1
    SpriteRenderer Order=2
    SpriteVariationControl Sprites=[Puzzle/Images/Gimmick/LawnMower{view}Red Puzzle/Images/Gimmick/LawnMower{view}Purple Puzzle/Images/Gimmick/LawnMower{view}Green Puzzle/Images/Gimmick/LawnMower{view}Yellow Puzzle/Images/Gimmick/LawnMower{view}Blue Puzzle/Images/Gimmick/LawnMower{view}Pink]
  /Window  at {x} 0.215  scale 0.84
    SpriteRenderer Sprite=Puzzle/Images/Gimmick/LawnMowerTank Order=3
    /Sprite_Gauge  at 0 -0.22  scale 1 0
      SpriteRenderer Sprite=Puzzle/Images/Gimmick/LawnMowerGauge Order=4
    /Fruit  scale 1.12
      SpriteRenderer Order=5
      SpriteVariationControl Sprites=[Puzzle/Images/Gimmick/LawnMowerFruitRed Puzzle/Images/Gimmick/LawnMowerFruitPurple Puzzle/Images/Gimmick/LawnMowerFruitGreen Puzzle/Images/Gimmick/LawnMowerFruitYellow Puzzle/Images/Gimmick/LawnMowerFruitBlue Puzzle/Images/Gimmick/LawnMowerFruitPink]
  /Text_Number  at {numberX} {numberY}
    Text Font=Fonts/Title Size=32 Color=plum-dark Order=8

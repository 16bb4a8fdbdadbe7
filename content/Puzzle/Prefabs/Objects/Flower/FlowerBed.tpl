// Sown, sprouting, in bud, in bloom: each hit brings it one further.
AnimationEvent
Animator Asset=Puzzle/Prefabs/Objects/Flower/FlowerBed
/Root
  /Pot
    SpriteRenderer Sprite=Puzzle/Images/Gimmick/FlowerBed
  /Plant
    SpriteRenderer Sprite=Puzzle/Images/Gimmick/FlowerPlant0 Order=1
  /Pips  at 0 -0.29
    SpriteRenderer Sprite=Puzzle/Images/Gimmick/FlowerPips0 Order=2

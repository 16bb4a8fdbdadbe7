// A bag that bursts. What was in it lies there from the mark on.
SortingGroup
Animator Asset=Puzzle/Prefabs/Objects/PaperBag/PaperBag
AnimationEvent
/Bag
  SpriteRenderer Sprite=Puzzle/Images/Piece/PaperBagRed
  SpriteVariationControl Sprites=[Puzzle/Images/Piece/PaperBagRed Puzzle/Images/Piece/PaperBagPurple Puzzle/Images/Piece/PaperBagGreen Puzzle/Images/Piece/PaperBagYellow Puzzle/Images/Piece/PaperBagBlue Puzzle/Images/Piece/PaperBagPink]
/Scraps  inactive
  ParticleSystem Sprite=Puzzle/Images/Effect/Crumb Order=1 Burst=14 Duration=0.05 Life=0.35,0.7 Speed=2.5,5.5 Size=0.14,0.32 Gravity=8 Drag=2 Tumbles Spin=-400,400 Ring=0.25 Colors=[cream paper amber-light]
/Ring  inactive
  ParticleSystem Sprite=Puzzle/Images/Effect/Ring Order=1 Burst=1 Duration=0.05 Life=0.3,0.3 Speed=0,0 Size=1.7,1.7 Colors=[paper] Grows=[0:0.3 1:1] Fades=[0:0.9 1:0]

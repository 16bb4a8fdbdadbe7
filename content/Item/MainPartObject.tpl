// Whatever the player can tap in the place. The person or thing itself is put into Object.
MainPartInfoHolder
/Shadow
  SpriteRenderer Sprite=Item/Images/Shadow Order=-1
/Object
  Animator Asset=Item/Touched
/Touch
  BoxCollider
/Mark
  CircleCollider Radius=0.7 Offset=0,0.2
  /Balloon
    Animator Asset=Item/MissionMark
    SortingGroup Order=60
    /IdeaBalloon
      SpriteRenderer Sprite=Common/Images/Icon/Idea
    /NotEnoughIdeaBalloon
      SpriteRenderer Sprite=Common/Images/Icon/IdeaMissing
/Sparkle
  SortingGroup Order=61
  ParticleSystem Sprite=Puzzle/Images/Effect/Spark Rate=7 Loops Life=0.5,0.9 Speed=0.2,0.7 Size=0.15,0.4 Colors=[gold paper] Glows PlaysOnActivation=no
/CoinBurst  inactive
  SortingGroup Order=62
  ParticleSystem Sprite=Puzzle/Images/Effect/Spark Burst=16 Duration=0.05 Life=0.4,0.8 Speed=3,7 Size=0.2,0.45 Drag=2.4 Colors=[gold paper] Glows
  /Count  at 0 1.2  scale 0.01
    Animator Asset=Item/Count
    /Words  size 400 120
      Text Font=Fonts/Title Size=84 Style=Look/Outlined Color=paper Breaks=no TakesTouches=no
// What was found flies to the counter.
/Coins
  ThrowSpriteManager sprite=Common/Images/Icon/Coin nNum=6 fTime=1.05 fDelayTime=0.07 easeType=InQuad SortingLayer=FrontUI_0
/Speech = Item/MainPartCharaBalloon

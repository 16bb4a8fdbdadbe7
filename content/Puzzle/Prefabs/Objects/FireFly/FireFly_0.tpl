// A jar with one to four fireflies, which never rest.
/FireFly_Sprite
  Animator Asset=Puzzle/Prefabs/Objects/FireFly/FireFly_0
  AnimationEvent
  /Jar
    SpriteRenderer Sprite=Puzzle/Images/Gimmick/FireFlyJar
/FireFly1  at -0.2 -0.27
  /Flight
    FireFlyEffect moveSizeX=0.045 moveSizeY=0.045 scaleSize=0.14 speedX=1 speedY=1.4
    /Picture  scale 0.8
      SpriteRenderer Sprite=Puzzle/Images/Gimmick/FireFlyLight Order=1
/FireFly2  at 0.2 -0.27
  /Flight
    FireFlyEffect moveSizeX=0.045 moveSizeY=0.045 scaleSize=0.14 speedX=1 speedY=1.4
    /Picture  scale 0.8
      SpriteRenderer Sprite=Puzzle/Images/Gimmick/FireFlyLight Order=1
/FireFly3  at 0.2 0.08
  /Flight
    FireFlyEffect moveSizeX=0.045 moveSizeY=0.045 scaleSize=0.14 speedX=1 speedY=1.4
    /Picture  scale 0.8
      SpriteRenderer Sprite=Puzzle/Images/Gimmick/FireFlyLight Order=1
/FireFly4  at -0.2 0.08
  /Flight
    FireFlyEffect moveSizeX=0.045 moveSizeY=0.045 scaleSize=0.14 speedX=1 speedY=1.4
    /Picture  scale 0.8
      SpriteRenderer Sprite=Puzzle/Images/Gimmick/FireFlyLight Order=1

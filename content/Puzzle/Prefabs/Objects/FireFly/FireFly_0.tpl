// A jar with one to four fireflies, which never rest.
/FireFly_Sprite
  Animator Asset=Puzzle/Prefabs/Objects/FireFly/FireFly_0
  AnimationEvent
  /Jar
    SpriteRenderer Sprite=Puzzle/Images/Gimmick/FireFlyJar
/FireFly1  at -0.13 0.0
  /Flight
    FireFlyEffect moveSizeX=0.09 moveSizeY=0.08 scaleSize=0.12 speedX=1 speedY=1.4
    /Picture  scale 0.42
      SpriteRenderer Sprite=Puzzle/Images/Gimmick/FireFly Order=1
/FireFly2  at 0.14 -0.08
  /Flight
    FireFlyEffect moveSizeX=0.09 moveSizeY=0.08 scaleSize=0.12 speedX=1 speedY=1.4
    /Picture  scale 0.42
      SpriteRenderer Sprite=Puzzle/Images/Gimmick/FireFly Order=1
/FireFly3  at -0.1 -0.26
  /Flight
    FireFlyEffect moveSizeX=0.09 moveSizeY=0.08 scaleSize=0.12 speedX=1 speedY=1.4
    /Picture  scale 0.42
      SpriteRenderer Sprite=Puzzle/Images/Gimmick/FireFly Order=1
/FireFly4  at 0.13 0.12
  /Flight
    FireFlyEffect moveSizeX=0.09 moveSizeY=0.08 scaleSize=0.12 speedX=1 speedY=1.4
    /Picture  scale 0.42
      SpriteRenderer Sprite=Puzzle/Images/Gimmick/FireFly Order=1

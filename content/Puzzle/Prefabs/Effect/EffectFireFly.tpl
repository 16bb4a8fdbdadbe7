// A firefly on its way to the goal.
/Flight
  FireFlyEffect moveSizeX=0.25 moveSizeY=0.25 speedX=1.5 speedY=2
  /FireFly
    SpriteRenderer Sprite=Puzzle/Images/Gimmick/FireFly Order=1
    SpriteVariationControl Sprites=[Puzzle/Images/Gimmick/FireFly Puzzle/Images/Gimmick/FireFly2 Puzzle/Images/Gimmick/FireFly3 Puzzle/Images/Gimmick/FireFly4]
/Trail
  ParticleSystem Sprite=Puzzle/Images/Effect/Spark Rate=26 Loops StaysBehind PlaysOnActivation=no Life=0.4,0.8 Speed=0.1,0.4 Size=0.12,0.26 Area=0.4,0.4 Colors=[#ffee7a gold] Glows

// A collected thing on its way to the goal that counts it.
/Picture
  SpriteRenderer Order=1
/Trail
  ParticleSystem Sprite=Puzzle/Images/Effect/Spark Rate=34 Loops StaysBehind PlaysOnActivation=no Life=0.3,0.5 Speed=0.1,0.5 Size=0.16,0.3 Area=0.4,0.4 Colors=[amber-light paper gold] Glows

// Energy on its way to the skill gauge.
/Light  scale 0.55
  SpriteRenderer Sprite=Puzzle/Images/Effect/Glow Order=1 Color=amber Glows
/Trail
  ParticleSystem Sprite=Puzzle/Images/Effect/Spark Rate=40 Loops StaysBehind PlaysOnActivation=no Life=0.25,0.5 Speed=0.1,0.5 Size=0.14,0.3 Area=0.2,0.2 Colors=[gold amber-light paper] Glows

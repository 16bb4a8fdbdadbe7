// A collected thing on its way to the goal that counts it.
/Picture
  SpriteRenderer Order=1
/Trail
  ParticleSystem Sprite=Puzzle/Images/Effect/Glow Rate=60 Loops StaysBehind PlaysOnActivation=no Life=0.2,0.26 Speed=0,0 Size=0.75,0.75 Colors=[#fff1c866] Grows=[0:1 1:0.2] Fades=[0:1 1:0]

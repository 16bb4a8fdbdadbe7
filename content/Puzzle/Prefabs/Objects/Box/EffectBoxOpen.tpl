Animator Asset=Puzzle/Prefabs/Objects/Box/EffectBoxOpen
/Sprite_BoxBtm
  SpriteRenderer Sprite=Puzzle/Images/Gimmick/BoxBtm
/Sprite_BoxTop  at 0 0.3
  SpriteRenderer Sprite=Puzzle/Images/Gimmick/BoxTop
/Particle
  ParticleSystem Sprite=Puzzle/Images/Effect/Crumb Burst=9 Duration=0.05 Life=0.3,0.6 Speed=2,4.6 Size=0.12,0.26 Gravity=11 Drag=1.5 Tumbles Spin=-300,300 Ring=0.2 Colors=[wood wood-light wood-dark]
/Dust
  ParticleSystem Sprite=Puzzle/Images/Effect/Smoke Burst=5 Duration=0.05 Life=0.3,0.5 Speed=0.6,1.4 Size=0.5,0.9 Drag=3 Colors=[#ffe9c890]

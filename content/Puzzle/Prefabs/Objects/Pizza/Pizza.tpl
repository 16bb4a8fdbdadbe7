SortingGroup
Animator Asset=Puzzle/Prefabs/Objects/Pizza/Pizza
/Body
  SpriteRenderer Sprite=Puzzle/Images/Gimmick/Pizza
/Steam  inactive
  ParticleSystem Sprite=Puzzle/Images/Effect/Smoke Order=1 Rate=1.4 Loops Life=1,1.5 Speed=0.25,0.45 Spread=20 Area=0.5,0.1 Size=0.2,0.34 Colors=[#ffffff60]
/Crumbs  inactive
  ParticleSystem Sprite=Puzzle/Images/Effect/Crumb Order=2 Burst=9 Duration=0.05 Life=0.3,0.55 Speed=1.6,3.6 Size=0.1,0.2 Gravity=9 Drag=1.6 Tumbles Spin=-300,300 Ring=0.25 Colors=[#eeb062 #ffd968 alert]

// Two clouds sail by, the far one more slowly.
Animator Asset=BackGround/Life/Clouds
/Far  at -4 3.9  scale 0.45
  SpriteRenderer Sprite=BackGround/Life/Cloud Color=#ffffff90
/Near  at 5 3  scale 0.8
  SpriteRenderer Sprite=BackGround/Life/Cloud Order=1 Color=#ffffffb0

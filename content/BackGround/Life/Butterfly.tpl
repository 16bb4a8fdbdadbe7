// Flutters about one place.
/Way
  Animator Asset=BackGround/Life/Flutter
  /Wings  scale 0.7
    SpriteRenderer Sprite=BackGround/Life/ButterflyAmber Order=2
    Animator Asset=BackGround/Life/Wings

base Character/Parts/Lily
@Figure/Head  turn 3
@Figure/Arm  at 1.8 5.4
@Figure/Arm/Move
  SpriteRenderer Sprite=Character/People/Lily/OwnArm
  // Behind the lens her eye is very large.
  /Lens  at -0.96 4.3
    SpriteRenderer Sprite=Character/People/Lily/Lens Order=5
    SpriteMask Sprite=Character/People/Lily/Lens Cutoff=0.5
    /Eye  scale 1.5
      /White  at -0.81 -1.9
        SpriteRenderer Order=5 Masking=InsideMasks
        SpriteCopy Of=@Figure/Head/Nod/Eyes/White
      /Iris  at -0.81 -1.9
        SpriteRenderer Order=5 Masking=InsideMasks
        SpriteCopy Of=@Figure/Head/Nod/Eyes/Iris
      /Lids  at -0.81 -1.9
        SpriteRenderer Order=5 Masking=InsideMasks
        SpriteCopy Of=@Figure/Head/Nod/Lids
      /Blink  at -0.81 -1.9
        SpriteRenderer Order=5 Masking=InsideMasks
        SpriteCopy Of=@Figure/Head/Nod/Blink

// The trail behind a piece on its way; its up direction points back.
EffectBombParticle
/Swap
  RendererSwitch
  /Streak  at 0 0.35  scale 0.8 1.1
    SpriteRenderer Sprite=Puzzle/Images/Effect/Glow Color=paper/25 Glows
/Gather
  RendererSwitch
  /Streak  at 0 0.4  scale 0.9 1.5
    SpriteRenderer Sprite=Puzzle/Images/Effect/Glow Color=amber-light/70 Glows
/Rainbow
  RendererSwitch
  /Streak  at 0 0.4  scale 0.9 1.5
    SpriteRenderer Sprite=Puzzle/Images/Effect/Laser Color=#ffffffb0 Glows

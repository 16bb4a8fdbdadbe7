// Rain on the dark glass, and a firefly that has found its way in.
/Rain = BackGround/Life/Greenhouse
  // Jack turns his tap off there, and then nothing must be heard.
  SeComponent AudioClip=[]
  @Panes
    SpriteMask Sprite=BackGround/Life/PanesNight
  @Fall
    ParticleSystem Colors=[#c8d8ff58]
  @Run
    ParticleSystem Colors=[#c8d8ff80]
/Fireflies = BackGround/Life/Fireflies
  ParticleSystem Rate=1.2

// The last light: slow clouds, and the first fireflies.
SeComponent AudioClip=[Sound/SE/SE_A_C031_N004_V001] seVolume=[0.6]
Animator Asset=BackGround/Life/Sounds
/Clouds = BackGround/Life/Clouds
  @Near
    SpriteRenderer Color=#ffcfb090
  @Far
    SpriteRenderer Color=#ffcfd070
/Fireflies = BackGround/Life/Fireflies
  ParticleSystem Rate=1.2
/Water = BackGround/Life/Fountain  at 2.1 -0.7
  ParticleSystem Colors=[#ffe0d0 #c9b8e6]

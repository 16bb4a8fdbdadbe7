// The last light: slow clouds, and the first fireflies.
/Clouds = BackGround/Life/Clouds
  @Near
    SpriteRenderer Color=#ffcfb090
  @Far
    SpriteRenderer Color=#ffcfd070
/Fireflies = BackGround/Life/Fireflies
  ParticleSystem Rate=1.2
/Water = BackGround/Life/Water  at 2.1 -0.7
  ParticleSystem Colors=[#ffe0d0 #c9b8e6]

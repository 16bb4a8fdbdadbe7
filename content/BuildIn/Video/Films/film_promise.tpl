// A promise: she sails away, and he waters her tulips. Nobody says a word, and the music of the scene goes on. Everything that matters lies
// in the middle, where narrow windows show it too.
Animator Asset=BuildIn/Video/Films/film_promise
/Evening  at 0 2.4
  SpriteRenderer Sprite=BuildIn/Video/Images/SkyEvening
/Starry  at 0 2.4
  SpriteRenderer Sprite=BuildIn/Video/Images/SkyStarry Color=paper/0 Order=1
// A day is one turn of it.
/Days  at 0 -2.7  turn -44
  /Sun  at 0 4.6  scale 0.6
    SpriteRenderer Sprite=BuildIn/Video/Images/LightSun Order=2
  /Moon  at 0 -4.8  scale 0.42
    SpriteRenderer Sprite=BuildIn/Video/Images/LightMoon Order=2
/Water  at 0 -3.6
  SpriteRenderer Sprite=BuildIn/Video/Images/WaterEvening Order=3
  UVScrollController m_fScrollSpeedX=0.012
/WaterStarry  at 0 -3.6
  SpriteRenderer Sprite=BuildIn/Video/Images/WaterStarry Color=paper/0 Order=4
  UVScrollController m_fScrollSpeedX=0.012
/Ship  at 6.4 -1.05  scale 0.5
  SpriteRenderer Sprite=BuildIn/Video/Images/Ship Order=5
/Hill  at 0 -4.5
  SpriteRenderer Sprite=BuildIn/Video/Images/Hill Order=6
/Petals  at 0 6.4
  ParticleSystem Sprite=BuildIn/Title/Images/Petal Order=14 Delay=6.5 Duration=1.2 Rate=26 Area=20,0.5 Life=1.8,2.4 Speed=-6,-4 Spread=25 Size=0.16,0.28 Spin=-200,200 Colors=[#ffb3cf #ffd9e6] Fades=[0:1 0.8:1 1:0] Grows=[0:1 1:1]
/Leaves  at 0 6.4
  ParticleSystem Sprite=BuildIn/Title/Images/Petal Order=14 Delay=7.9 Duration=0.9 Rate=30 Area=20,0.5 Life=1.5,2 Speed=-7,-5 Spread=25 Size=0.2,0.34 Spin=-260,260 Colors=[#f0913a #d65a2c #ffc04d] Fades=[0:1 0.8:1 1:0] Grows=[0:1 1:1]
/Snow  at 0 6.4
  ParticleSystem Sprite=BuildIn/Video/Images/Glow Order=14 Delay=9.2 Duration=1.1 Rate=60 Area=20,0.5 Life=2,2.6 Speed=-5,-3.4 Spread=14 Size=0.12,0.26 Colors=[paper] Fades=[0:1 0.8:1 1:0] Grows=[0:1 1:1]
/Rosalind  at 2 -2.25  scale 0.75
  SpriteRenderer Sprite=BuildIn/Video/Images/ShadeYoungRosalind Order=8
/Ormand  at -1.9 -2.3  scale 0.75
  /Young
    SpriteRenderer Sprite=BuildIn/Video/Images/ShadeYoungOrmand Order=8
  /Old
    SpriteRenderer Sprite=BuildIn/Video/Images/ShadeOldOrmand Color=paper/0 Order=8
/Can  at 0.72 -0.85  scale 0.4
  SpriteRenderer Sprite=BuildIn/Video/Images/Can Color=#c9bfe0 Order=9
  /Drops  at 1.8 0.5  inactive
    ParticleSystem Sprite=BuildIn/Video/Images/Drop Order=10 Loops StaysBehind Rate=46 Area=0.4,0.2 Life=0.5,0.7 Speed=1,2 Spread=20 Gravity=8 Size=0.07,0.13 Fades=[0:1 0.8:1 1:0] Grows=[0:1 1:1]
/Tulips
  /Tulip0  at -3.5 -3.50  scale 0.34
    SpriteRenderer Sprite=BuildIn/Video/Images/TulipPink Color=#e6cfe4 Order=11
  /Tulip1  at -2.55 -3.68  scale 0.34
    SpriteRenderer Sprite=BuildIn/Video/Images/TulipGold Color=#e6cfe4 Order=12
  /Tulip2  at -1.5 -3.38  scale 0.34
    SpriteRenderer Sprite=BuildIn/Video/Images/TulipRed Color=#e6cfe4 Order=11
  /Tulip3  at -0.2 -3.60  scale 0.34
    SpriteRenderer Sprite=BuildIn/Video/Images/TulipPink Color=#e6cfe4 Order=12
  /Tulip4  at 0.85 -3.36  scale 0.34
    SpriteRenderer Sprite=BuildIn/Video/Images/TulipGold Color=#e6cfe4 Order=11
  /Tulip5  at 1.9 -3.64  scale 0.34
    SpriteRenderer Sprite=BuildIn/Video/Images/TulipRed Color=#e6cfe4 Order=12
  /Tulip6  at 2.9 -3.45  scale 0.34
    SpriteRenderer Sprite=BuildIn/Video/Images/TulipPink Color=#e6cfe4 Order=11
  /Tulip7  at 3.9 -3.78  scale 0.34
    SpriteRenderer Sprite=BuildIn/Video/Images/TulipGold Color=#e6cfe4 Order=12
  /Tulip8  at -4.7 -3.62  scale 0.34
    SpriteRenderer Sprite=BuildIn/Video/Images/TulipRed Color=#e6cfe4 Order=11
  /Tulip9  at -5.9 -4.02  scale 0.34
    SpriteRenderer Sprite=BuildIn/Video/Images/TulipGold Color=#e6cfe4 Order=12
  /Tulip10  at 5.1 -3.66  scale 0.34
    SpriteRenderer Sprite=BuildIn/Video/Images/TulipRed Color=#e6cfe4 Order=11
  /Tulip11  at 6.3 -4.08  scale 0.34
    SpriteRenderer Sprite=BuildIn/Video/Images/TulipPink Color=#e6cfe4 Order=12
/Black  scale 240
  SpriteRenderer Sprite=Common/Images/White Color=black/0 Order=20

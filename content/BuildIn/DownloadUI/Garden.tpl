// Behind questions and the bar: the garden at midnight, where the story begins.
SpriteRenderer Sprite=BuildIn/Video/Images/Night Order=-10
CoverView
/Fireflies  at 0 -2.5
  ParticleSystem Sprite=BuildIn/Video/Images/Glow Order=-9 Loops BeginsFull Rate=3 Area=19,4 Life=4,7 Speed=0.1,0.4 Size=0.12,0.3 Colors=[amber-light lemon paper] Fades=[0:0 0.3:1 0.5:0.3 0.7:1 1:0] Grows=[0:1 1:1] Glows

// Petals sail down over the garden.
ScreenAnchor ankerType=Top
/Fall  at 0 0.5
  ParticleSystem Sprite=BuildIn/Title/Images/Petal Order=1 Loops BeginsFull Rate=2.2 Area=20,0.5 Life=11,14 Speed=-1.1,-0.6 Spread=40 Gravity=0.02 Size=0.22,0.42 Tumbles Spin=-60,60 Colors=[tulip paper lemon] Grows=[0:1 1:1] Fades=[0:0.9 0.85:0.9 1:0]

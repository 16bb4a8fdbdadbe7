// Splashes over a fountain.
ParticleSystem Sprite=Common/Images/Effect/Bubble Loops BeginsFull Rate=14 Area=1.1,0.1 Life=0.7,0.9 Speed=1.2,2.2 Spread=50 Gravity=6 Size=0.05,0.11 Colors=[paper sky] Grows=[0:1 1:0.6] Fades=[0:0.9 0.7:0.8 1:0]

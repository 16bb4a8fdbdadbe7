at 0 -2.6
ParticleSystem Sprite=Puzzle/Images/Effect/Glow Loops BeginsFull Rate=3.4 Area=19,4 Life=4,7 Speed=0.1,0.4 Size=0.18,0.34 Colors=[gold #e8ff9a] Grows=[0:0.6 0.5:1 1:0.6] Fades=[0:0 0.2:1 0.35:0.25 0.55:1 0.75:0.3 0.88:0.9 1:0] Glows

// Dust that dances in the light of the window.
/Motes  at 0 -0.6
  ParticleSystem Sprite=Puzzle/Images/Effect/Glow Loops BeginsFull Rate=5 Area=6,6 Life=6,10 Speed=0.05,0.22 Size=0.05,0.12 Colors=[#fff4c8c0] Grows=[0:1 1:1] Fades=[0:0 0.3:1 0.7:1 1:0] Glows

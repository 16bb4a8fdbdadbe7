// A special piece goes off, and the fruit around it splashes. Many may do so at once: only the flash and the wave add up to light.
/Flash
  ParticleSystem Sprite=Puzzle/Images/Effect/Glow Order=1 Burst=1 Duration=0.05 Life=0.24,0.24 Speed=0,0 Size=3.4,3.4 Colors=[#ff9a2e80] Grows=[0:0.3 0.3:1 1:0.9] Fades=[0:1 0.4:0.7 1:0] Glows
/Wave
  ParticleSystem Sprite=Puzzle/Images/Effect/Ring Order=2 Burst=1 Duration=0.05 Life=0.42,0.42 Speed=0,0 Size=3.8,3.8 Colors=[amber] Grows=[0:0.2 0.5:0.8 1:1] Fades=[0:0.9 1:0] Glows
/Smoke
  ParticleSystem Sprite=Puzzle/Images/Effect/Smoke Order=0 Burst=10 Duration=0.05 Life=0.5,0.9 Speed=1.6,4.2 Size=0.7,1.3 Drag=3.5 Tumbles Spin=-60,60 Colors=[#ffe3b4c0 #f0a24fb0 #ffbe5cb0]
/Sparks
  ParticleSystem Sprite=Puzzle/Images/Effect/Spark Order=3 Burst=14 Duration=0.05 Life=0.4,0.8 Speed=3,8 Size=0.2,0.45 Drag=2.4 Gravity=5 Ring=0.3 Colors=[gold amber-light paper]
/Splash
  ParticleSystem Sprite=Puzzle/Images/Effect/Crumb Order=4 Burst=22 Duration=0.05 Life=0.45,0.8 Speed=4,8.5 Size=0.16,0.34 Gravity=12 Drag=1.6 Ring=0.4 Tumbles Spin=-300,300 Colors=[strawberry lemon kiwi blueberries grapes tulip]

// A piece bursts, small and quick, and each fruit in a way of its own. In the order of the colours.

// Strawberry: juice splashes, and the leaf is left.
/Burst_1  inactive
  /Juice
    ParticleSystem Sprite=Puzzle/Images/Effect/Drop Order=2 Burst=9 Duration=0.05 Life=0.26,0.42 Speed=3.4,6 Size=0.18,0.34 Gravity=10 Drag=2.5 Aims Ring=0.12 Colors=[strawberry #ff8088]
  /Leaf
    ParticleSystem Sprite=Puzzle/Images/Effect/Leaf Order=3 Burst=2 Duration=0.05 Life=0.42,0.52 Speed=2.2,3.2 Spread=120 Size=0.22,0.28 Gravity=9 Drag=1 Tumbles Spin=-400,400 Area=0.2,0.1

// Grapes: the bunch falls apart.
/Burst_2  inactive
  /Berries
    ParticleSystem Sprite=Puzzle/Images/Effect/Berry Order=2 Burst=8 Duration=0.05 Life=0.36,0.5 Speed=1.6,3.8 Size=0.2,0.26 Gravity=13 Ring=0.26 Tumbles Spin=-300,300 Colors=[#a868f4 grapes] Grows=[0:1 0.7:1 1:0]
  /Leaf
    ParticleSystem Sprite=Puzzle/Images/Effect/Leaf Order=3 Burst=1 Duration=0.05 Life=0.42,0.52 Speed=2.4,3.2 Spread=90 Size=0.22,0.28 Gravity=9 Drag=1 Tumbles Spin=-400,400

// Kiwi: seeds shoot out.
/Burst_3  inactive
  /Seeds
    ParticleSystem Sprite=Puzzle/Images/Effect/Seed Order=3 Burst=11 Duration=0.05 Life=0.28,0.44 Speed=4,6.6 Size=0.17,0.24 Gravity=7 Drag=4 Aims Ring=0.16
  /Juice
    ParticleSystem Sprite=Puzzle/Images/Effect/Crumb Order=2 Burst=4 Duration=0.05 Life=0.24,0.36 Speed=1.4,2.6 Size=0.2,0.3 Gravity=8 Tumbles Ring=0.1 Colors=[kiwi]

// Lemon: a slice spins off, and drops.
/Burst_4  inactive
  /Juice
    ParticleSystem Sprite=Puzzle/Images/Effect/Drop Order=2 Burst=7 Duration=0.05 Life=0.26,0.42 Speed=3,5.6 Size=0.16,0.3 Gravity=10 Drag=2 Aims Ring=0.12 Colors=[lemon #fff3a0]
  /Slices
    ParticleSystem Sprite=Puzzle/Images/Effect/Slice Order=3 Burst=2 Duration=0.05 Life=0.42,0.52 Speed=1.8,3 Spread=150 Size=0.24,0.3 Gravity=10 Tumbles Spin=-500,500 Area=0.3,0.1 Grows=[0:1 0.7:1 1:0]

// Blueberries: they roll away.
/Burst_5  inactive
  /Berries
    ParticleSystem Sprite=Puzzle/Images/Effect/Berry Order=2 Burst=5 Duration=0.05 Life=0.4,0.54 Speed=2.2,4 Spread=200 Size=0.24,0.36 Gravity=13 Ring=0.16 Tumbles Spin=-700,700 Colors=[#5cb0ff blueberries] Grows=[0:1 0.7:1 1:0]
  /Leaf
    ParticleSystem Sprite=Puzzle/Images/Effect/Leaf Order=3 Burst=1 Duration=0.05 Life=0.42,0.52 Speed=2.4,3.2 Spread=90 Size=0.22,0.28 Gravity=9 Drag=1 Tumbles Spin=-400,400

// Tulip: petals sail down.
/Burst_6  inactive
  /Petals
    ParticleSystem Sprite=Puzzle/Images/Effect/Petal Order=2 Burst=8 Duration=0.05 Life=0.4,0.6 Speed=2.4,4.4 Size=0.24,0.34 Gravity=4 Drag=5 Tumbles Spin=-260,260 Ring=0.12 Colors=[tulip #ffb4dc]

// The flower.
/Burst_7  inactive
  /Petals
    ParticleSystem Sprite=Puzzle/Images/Effect/Petal Order=2 Burst=8 Duration=0.05 Life=0.4,0.6 Speed=2.4,4.4 Size=0.24,0.34 Gravity=4 Drag=5 Tumbles Spin=-260,260 Ring=0.12 Colors=[paper blossom]

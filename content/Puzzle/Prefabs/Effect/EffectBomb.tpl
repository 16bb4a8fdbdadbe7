// A special piece goes off. Each has a look of its own, by which it is told from across the room; code shows one of them.
// Many may do so at once: only flashes and rings add up to light.

// The cracker: a star of light over the cells that it takes, a ring of colour, and paper streamers.
/Blast_0  inactive
  /Flash
    ParticleSystem Sprite=Puzzle/Images/Effect/Glow Order=1 Burst=1 Duration=0.05 Life=0.26,0.26 Speed=0,0 Size=4.6,4.6 Colors=[#ffe28ac0] Grows=[0:0.35 0.3:1 1:0.95] Fades=[0:1 0.4:0.75 1:0] Glows
  /Star
    ParticleSystem Sprite=Puzzle/Images/Effect/Spark Order=2 Burst=1 Duration=0.05 Life=0.24,0.24 Speed=0,0 Size=4.2,4.2 Colors=[paper] Grows=[0:0.3 0.35:1 1:0.7] Fades=[0:1 0.5:0.9 1:0]
  /Ring
    ParticleSystem Sprite=Puzzle/Images/Effect/Hoop Order=3 Burst=1 Duration=0.05 Life=0.42,0.42 Speed=0,0 Size=4.1,4.1 Colors=[tulip] Grows=[0:0.15 0.4:0.8 1:1] Fades=[0:1 0.55:0.95 1:0]
  /Streamers
    ParticleSystem Sprite=Puzzle/Images/Effect/Streamer Order=5 Burst=5 Duration=0.05 Life=0.6,0.95 Speed=8,14 Size=1.35,1.9 Drag=4.4 Gravity=4 Ring=0.3 Tumbles Spin=-260,260 Colors=[#ff5a76 lemon #b6f25a #7fa2ff #c58cff tulip paper] Grows=[0:0.4 0.15:1 1:0.85] Fades=[0:1 0.65:1 1:0]
  /Confetti
    ParticleSystem Sprite=Puzzle/Images/Effect/Tile Order=4 Burst=7 Duration=0.05 Life=0.5,0.9 Speed=4,9 Size=0.16,0.26 Drag=2.6 Gravity=6 Ring=0.2 Tumbles Spin=-500,500 Colors=[strawberry lemon kiwi blueberries grapes tulip paper]
  // What a cracker in play has besides; where a whole board of them goes off, one must still see it.
  /Alone
    /Streamers
      ParticleSystem Sprite=Puzzle/Images/Effect/Streamer Order=5 Burst=11 Duration=0.05 Life=0.6,0.95 Speed=8,14 Size=1.35,1.9 Drag=4.4 Gravity=4 Ring=0.3 Tumbles Spin=-260,260 Colors=[#ff5a76 lemon #b6f25a #7fa2ff #c58cff tulip paper] Grows=[0:0.4 0.15:1 1:0.85] Fades=[0:1 0.65:1 1:0]
    /Confetti
      ParticleSystem Sprite=Puzzle/Images/Effect/Tile Order=4 Burst=15 Duration=0.05 Life=0.5,0.9 Speed=4,9 Size=0.16,0.26 Drag=2.6 Gravity=6 Ring=0.2 Tumbles Spin=-500,500 Colors=[strawberry lemon kiwi blueberries grapes tulip paper]

// The bomb: one clear ring, as far as it reaches.
/Blast_1  inactive
  /Flash
    ParticleSystem Sprite=Puzzle/Images/Effect/Glow Order=1 Burst=1 Duration=0.05 Life=0.24,0.24 Speed=0,0 Size=3.6,3.6 Colors=[#ffb84aa0] Grows=[0:0.3 0.3:1 1:0.9] Fades=[0:1 0.4:0.7 1:0] Glows
  /Ring
    ParticleSystem Sprite=Puzzle/Images/Effect/Hoop Order=3 Burst=1 Duration=0.05 Life=0.46,0.46 Speed=0,0 Size=5.9,5.9 Colors=[paper] Grows=[0:0.12 0.4:0.78 1:1] Fades=[0:1 0.55:0.95 1:0]
  /Echo
    ParticleSystem Sprite=Puzzle/Images/Effect/Hoop Order=2 Burst=1 Delay=0.08 Duration=0.05 Life=0.4,0.4 Speed=0,0 Size=4.3,4.3 Colors=[amber] Grows=[0:0.12 0.4:0.78 1:1] Fades=[0:0.9 0.5:0.6 1:0]
  /Sparks
    ParticleSystem Sprite=Puzzle/Images/Effect/Spark Order=4 Burst=18 Duration=0.05 Life=0.35,0.6 Speed=8,10 Size=0.22,0.42 Drag=3 Ring=0.4 Colors=[gold amber-light paper]

// Dynamite: a cross of fire.
/Blast_2  inactive
  /Flash
    ParticleSystem Sprite=Puzzle/Images/Effect/Glow Order=1 Burst=1 Duration=0.05 Life=0.28,0.28 Speed=0,0 Size=4.4,4.4 Colors=[#ff8a2ea0] Grows=[0:0.3 0.3:1 1:0.9] Fades=[0:1 0.4:0.7 1:0] Glows
  /Up = Puzzle/Prefabs/Effect/FireJet
  /Left = Puzzle/Prefabs/Effect/FireJet  turn 90
  /Down = Puzzle/Prefabs/Effect/FireJet  turn 180
  /Right = Puzzle/Prefabs/Effect/FireJet  turn 270

// The barrel: its staves fly, and a wave of dust rolls over the board.
/Blast_3  inactive
  /Flash
    ParticleSystem Sprite=Puzzle/Images/Effect/Glow Order=1 Burst=1 Duration=0.05 Life=0.34,0.34 Speed=0,0 Size=6,6 Colors=[#ffa03ca0] Grows=[0:0.3 0.3:1 1:0.9] Fades=[0:1 0.4:0.7 1:0] Glows
  /Shadow
    ParticleSystem Sprite=Puzzle/Images/Effect/Smoke Order=2 Burst=44 Duration=0.05 Life=0.7,0.8 Speed=9.2,9.8 Size=1,1.4 Drag=1.1 Ring=0.2 Tumbles Spin=-200,-120 Colors=[#8a5a3ac0] Grows=[0:0.5 0.3:1 1:1.2] Fades=[0:0.9 0.5:0.8 1:0]
  /Crest
    ParticleSystem Sprite=Puzzle/Images/Effect/Smoke Order=3 Burst=52 Duration=0.05 Life=0.7,0.8 Speed=10.4,11 Size=0.7,1.1 Drag=1.1 Ring=0.3 Tumbles Spin=-200,-120 Colors=[#fff0cc #ffdfa2 #ffd083] Grows=[0:0.5 0.3:1 1:1.1] Fades=[0:1 0.6:0.9 1:0]
  /Staves
    ParticleSystem Sprite=Puzzle/Images/Effect/Stave Order=5 Burst=9 Duration=0.05 Life=0.7,1 Speed=6,11 Size=0.7,0.95 Drag=1.2 Gravity=14 Ring=0.3 Tumbles Spin=-500,500 Grows=[0:1 1:0.8] Fades=[0:1 0.75:1 1:0]

// Two that go off together are more than both.
/Blast_4  inactive
  /Flash
    ParticleSystem Sprite=Puzzle/Images/Effect/Glow Order=1 Burst=1 Duration=0.05 Life=0.4,0.4 Speed=0,0 Size=9,9 Colors=[#fff0b0a0] Grows=[0:0.3 0.25:1 1:1] Fades=[0:1 0.3:0.6 1:0] Glows
  /Rays
    ParticleSystem Sprite=Puzzle/Images/Effect/Glow Order=6 Burst=16 Duration=0.05 Life=0.3,0.45 Speed=14,20 Size=0.3,0.4 Drag=2.6 Ring=0.6 Aims Stretch=0.4 Colors=[paper gold amber-light] Glows
  /Ring
    ParticleSystem Sprite=Puzzle/Images/Effect/Hoop Order=5 Rate=16 Duration=0.16 Life=0.55,0.55 Speed=0,0 Size=9,9 Colors=[gold paper tulip] Grows=[0:0.1 0.4:0.75 1:1] Fades=[0:1 0.5:0.8 1:0]
  /Stars
    ParticleSystem Sprite=Puzzle/Images/Effect/Spark Order=7 Burst=26 Duration=0.05 Life=0.6,1 Speed=5,11 Size=0.3,0.65 Drag=2 Ring=0.5 Colors=[gold paper tulip amber-light]

// A rainbow star takes a colour: its own colours run outwards.
/Blast_5  inactive
  /Flash
    ParticleSystem Sprite=Puzzle/Images/Effect/Glow Order=1 Burst=1 Duration=0.05 Life=0.36,0.36 Speed=0,0 Size=6,6 Colors=[#fff8d8d0] Grows=[0:0.3 0.25:1 1:1] Fades=[0:1 0.35:0.7 1:0] Glows
  /Red
    ParticleSystem Sprite=Puzzle/Images/Effect/Ring Order=2 Burst=1 Duration=0.05 Life=0.5,0.5 Speed=0,0 Size=11,11 Colors=[strawberry/80] Grows=[0:0.1 0.4:0.75 1:1] Fades=[0:1 0.4:0.7 1:0]
  /Yellow
    ParticleSystem Sprite=Puzzle/Images/Effect/Ring Order=3 Burst=1 Delay=0.04 Duration=0.05 Life=0.46,0.46 Speed=0,0 Size=9.4,9.4 Colors=[lemon/80] Grows=[0:0.1 0.4:0.75 1:1] Fades=[0:1 0.4:0.7 1:0]
  /Green
    ParticleSystem Sprite=Puzzle/Images/Effect/Ring Order=4 Burst=1 Delay=0.08 Duration=0.05 Life=0.42,0.42 Speed=0,0 Size=7.8,7.8 Colors=[kiwi/80] Grows=[0:0.1 0.4:0.75 1:1] Fades=[0:1 0.4:0.7 1:0]
  /Blue
    ParticleSystem Sprite=Puzzle/Images/Effect/Ring Order=5 Burst=1 Delay=0.12 Duration=0.05 Life=0.38,0.38 Speed=0,0 Size=6.2,6.2 Colors=[blueberries/80] Grows=[0:0.1 0.4:0.75 1:1] Fades=[0:1 0.4:0.7 1:0]
  /Stars
    ParticleSystem Sprite=Puzzle/Images/Effect/Spark Order=6 Burst=18 Duration=0.05 Life=0.5,0.8 Speed=5,10 Size=0.3,0.6 Drag=2 Ring=0.5 Colors=[paper strawberry lemon kiwi blueberries]

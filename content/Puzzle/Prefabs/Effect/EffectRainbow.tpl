// Marks a piece that a rainbow star will take.
Animator Asset=Puzzle/Prefabs/Effect/EffectRainbow
/Sprite_Rainbow
  SpriteRenderer Order=1
/Sparks
  ParticleSystem Sprite=Puzzle/Images/Effect/Spark Order=2 Rate=18 Loops PlaysOnActivation=no Life=0.3,0.5 Speed=0.2,0.8 Size=0.16,0.3 Area=0.8,0.8 Colors=[strawberry lemon kiwi blueberries grapes] Glows

ContinueChar Start=-14,-7.75 End=-7.4,-7.75
/Person = Character/Parts/Sasuke  scale 0.684
  @Figure/Look
    SpriteRenderer Sprite=Character/Images/SasukeLookSad
  @Figure/Mouth
    SpriteRenderer Sprite=Character/Images/MouthSmile

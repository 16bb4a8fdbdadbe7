ContinueChar Start=-14,-7.75 End=-7.4,-7.75
/Person = Character/Parts/Jack  scale 0.684
  @Figure/Look
    SpriteRenderer Sprite=Character/Images/JackLookSad
  @Figure/Mouth
    SpriteRenderer Sprite=Character/Images/MouthSmile

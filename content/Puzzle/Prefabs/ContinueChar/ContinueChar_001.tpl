// Comes in when a stage is interrupted or lost, to comfort and not to laugh.
ContinueChar Start=-14,-7.75 End=-7.4,-7.75
/Person = Character/Parts/Lily  scale 0.684
  @Figure/Look
    SpriteRenderer Sprite=Character/Images/LilyLookSad
  @Figure/Mouth
    SpriteRenderer Sprite=Character/Images/MouthSmile

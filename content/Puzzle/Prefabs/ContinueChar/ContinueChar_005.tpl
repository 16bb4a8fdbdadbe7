ContinueChar Start=-14,-7.75 End=-7.4,-7.75 Worried=Character/People/All/MouthSad
/Person = Character/CHR0003/CD0001/0003/CHR0003_CD0001_0003  at 0 -2.33  scale 0.684
  @Figure/Head/Nod/Mouth
    SpriteRenderer Sprite=Character/People/All/MouthSmile

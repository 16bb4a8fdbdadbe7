ContinueChar Start=-14,-3 End=-7.4,-3
SpriteRenderer Sprite=Puzzle/Images/Character/Ormand

ContinueChar Start=-14,-3.25 End=-7.4,-3.25
SpriteRenderer Sprite=Puzzle/Images/Character/JackWaits

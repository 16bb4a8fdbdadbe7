ContinueChar Start=-14,-1.6 End=-7.2,-1.6
SpriteRenderer Sprite=Puzzle/Images/Character/Gardener

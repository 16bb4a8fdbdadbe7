// Pops up on the banner of a hard stage, once that has come down.
size 124 124
Image Sprite=Puzzle/Images/UI/Pepper TakesTouches=no
Animator Asset=Puzzle/Prefabs/UI/Pepper
SeComponent AudioClip=[Puzzle/Prefabs/UI/Sizzle]

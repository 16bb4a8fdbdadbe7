// The hammer flies to its button.
size 150 150
UIAnimationObject Time=0.9 Scale=0.7,0.7,1 Euler=0,0,-360
Image Sprite=Puzzle/Images/UI/Hammer TakesTouches=no

// Whoever is called looks out of it. Sprites are no part of the screen's canvas: they stand between the people and the words.
fill
PhonePerformController
Animator Asset=Adventure/Prefabs/Popup/PhonePerform
/Phone  at 0 150  scale 92
  SortingGroup Order=50
  /Screen  at 0 0.31
    SpriteRenderer Sprite=Adventure/Images/Phone/Screen
    SpriteMask Sprite=Adventure/Images/Phone/Screen Cutoff=0.5
  /Background  at 0 0.31  scale 0.95
    SpriteRenderer Order=1 Masking=InsideMasks
  /Callers  at 0 -6.45  scale 0.72
    AdventureCharacterManager
  /Wire  at 0 3.8  scale 1 40
    SpriteRenderer Sprite=Adventure/Images/Phone/Wire Order=99
  /Frame
    SpriteRenderer Sprite=Adventure/Images/Phone/Frame Order=100

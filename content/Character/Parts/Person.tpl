// One drawing of a person on the stage of the story: eyes and mouth lie over the body.
SortingGroup
Animator Asset=Character/Parts/Person
/Figure
  /Body
    SpriteRenderer
  /Look
    SpriteRenderer Order=1
  /Blink  inactive
    SpriteRenderer Order=1
  /Mouth
    SpriteRenderer Order=2
  /Talk  inactive
    SpriteRenderer Order=2 Sprite=Character/Images/MouthTalk

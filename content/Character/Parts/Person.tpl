// Somebody of the story, a pose with a face. The ground is at 0, a hundred pixels of the drawings are one unit.
SortingGroup
Animator Asset=Character/Parts/Person
CharacterPatternController
/Figure
  /Legs
    SpriteRenderer
  /Body
    SpriteRenderer Order=1
  /Head  at 0 7.8
    /Nod
      /Back
        SpriteRenderer Order=-2
      /Skull
        SpriteRenderer Order=2
      /Eyes
        /White
          SpriteRenderer Order=3
        /Iris
          SpriteRenderer Order=4
      /Lids
        SpriteRenderer Order=5
      /Blink  inactive
        SpriteRenderer Order=5
      /Mouth
        SpriteRenderer Order=5
  // One arm moves while they speak; it turns at the shoulder or the elbow.
  /Arm
    /Move
      SpriteRenderer Order=6

// The dark of a lesson with its holes, a message, a finger and a circle.
TutorialGimmick
/Blackout  scale 240
  SpriteRenderer Sprite=Common/Images/White Color=teal-deep/0 SortingLayer=FrontUI_0 Order=10 Masking=OutsideMasks
/Masks
/MessageWindow  at 0 -3.6
  /Body
    SortingGroup SortingLayer=FrontUI_0 Order=20
    Animator Asset=Other/Tutorial/TutorialGimmick
    /Panel
      SpriteRenderer Sprite=Common/Images/Speech Stretched=11.6,2.5 Order=1
    /Icon  at -5.6 0.1  scale 0.9
      SpriteRenderer Order=3
    /Words  at 0.5 0.05  size 960 200  scale 0.01
      Text Font=Fonts/Body Size=52 SmallestSize=34 Color=ink Order=4
      FontAsset
    /Next  scale 0.6  inactive
      /Arrow
        Animator Asset=Other/Tutorial/Next
        SpriteRenderer Sprite=Common/Images/Next Order=5
/CircleEffect  inactive
  SpriteRenderer Sprite=Puzzle/Images/Effect/Ring SortingLayer=FrontUI_0 Order=25
  Animator Asset=Other/Tutorial/Circle
/Finger  inactive
  SpriteRenderer Sprite=Other/Tutorial/TutorialFingerSprite/TFS_0000 SortingLayer=FrontUI_0 Order=30
  Animator Asset=Other/Tutorial/Finger

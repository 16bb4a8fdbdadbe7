// Looks out from under the lawn while a lesson speaks of it.
Animator Asset=Puzzle/Prefabs/Objects/Gnome/GnomePeep
/Head  at 0 -0.5
  SpriteRenderer Sprite=Puzzle/Images/Gimmick/GnomePeep SortingLayer=FrontUI_0 Order=12
  /Lids  inactive
    SpriteRenderer Sprite=Puzzle/Images/Gimmick/GnomePeepLids SortingLayer=FrontUI_0 Order=13

// The gear of a stage: pause, music and sounds; the terms of use are for other places. What stands nearest comes out first.
size 140 146
UIOption OpenTime=0.22 CloseTime=0.22 OpenIntervalTime=0.05 CloseIntervalTime=0.05
/Buttons  fill
  /Button_Terms  at 0 -540  size 118 122  inactive
    Image Sprite=Common/Images/RoundCream
    TermsOfServiceButton
    Button Clicked=.:OpenTermsOfService
    ButtonTapSeComponent
    PressMotion
    /Sign  at 0 4  size 62 62
      Image Sprite=Common/Images/Icon/Terms TakesTouches=no
  /Button_Sounds  at 0 -410  size 118 122
    Image Sprite=Common/Images/RoundCream
    MuteButton What=Sounds
    Button Clicked=.:Toggle
    ButtonTapSeComponent
    PressMotion
    /Sign  at 0 4  size 62 62
      Image Sprite=Common/Images/Icon/Speaker TakesTouches=no
    /Off  at 0 4  size 62 62  inactive
      Image Sprite=Common/Images/Icon/SpeakerOff TakesTouches=no
  /Button_Music  at 0 -280  size 118 122
    Image Sprite=Common/Images/RoundCream
    MuteButton What=Music
    Button Clicked=.:Toggle
    ButtonTapSeComponent
    PressMotion
    /Sign  at 0 4  size 62 62
      Image Sprite=Common/Images/Icon/Music TakesTouches=no
    /Off  at 0 4  size 62 62  inactive
      Image Sprite=Common/Images/Icon/MusicOff TakesTouches=no
  /Button_Break  at 0 -150  size 118 122
    Image Sprite=Common/Images/RoundTeal
    PuzzleBreakButton
    Button Clicked=.:OnExitEvent
    ButtonTapSeComponent
    PressMotion
    /Sign  at 0 4  size 62 62
      Image Sprite=Puzzle/Images/UI/Pause TakesTouches=no
/Button_Option  fill -10
  Image Sprite=Common/Images/RoundTeal
  Button Clicked=@:OnOptionEvent
  ButtonTapSeComponent
  PressMotion
  /Sign  at 0 4  size 88 88
    Image Sprite=Common/Images/Icon/Settings TakesTouches=no

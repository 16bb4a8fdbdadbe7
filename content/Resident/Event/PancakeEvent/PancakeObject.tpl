// The pile of the pancake days, and the boxes that wait further up.
size 520 700
PancakeObject
Animator Asset=Resident/Event/PancakeEvent/PancakeObject
SeComponent AudioClip=[Sound/SE/SE_A_C034_N003_V001]
/Plate  at -50 -268  size 440 101
  Image Sprite=Resident/Event/PancakeEvent/Images/Plate TakesTouches=no
/Pile  at -50 -236
  /Pancake = Resident/Event/PancakeEvent/Pancake  inactive
/Topping  at -50 0  inactive
  /Sauce  at 0 -26  size 300 155
    CanvasGroup
    Image Sprite=Resident/Event/PancakeEvent/Images/Sauce TakesTouches=no
  /Butter  at 0 44  size 110 80
    Image Sprite=Resident/Event/PancakeEvent/Images/Butter TakesTouches=no
/Steam  at -50 0  inactive
  Animator Asset=Resident/Event/PancakeEvent/Steam
  /Left  at -60 0  size 50 130
    Image Sprite=Resident/Event/PancakeEvent/Images/Steam TakesTouches=no
  /Right  at 84 0  size 50 130
    Image Sprite=Resident/Event/PancakeEvent/Images/Steam TakesTouches=no
/Flag  at -50 0  inactive
  Animator Asset=Resident/Event/PancakeEvent/Pancake
  SeComponent AudioClip=[Sound/SE/SE_A_C034_N002_V001]
  /Picture  at 20 0  size 130 190
    Image Sprite=Resident/Event/PancakeEvent/Images/Flag TakesTouches=no
    /Count  at 4 44  size 90 70
      Text Font=Fonts/Title Size=50 SmallestSize=30 Style=Look/Outlined Color=paper Breaks=no TakesTouches=no
/Meter  at 196 -236  pivot bottom  size 44 100
  Image Sprite=Resident/Event/PancakeEvent/Images/MeterBack TakesTouches=no
  /Fill  anchor bottom  pivot bottom  at 0 8  size 28 0
    Image Sprite=Common/Images/GaugeFillAmber TakesTouches=no
/Boxes  at 196 -236
  /Box = Resident/Event/PancakeEvent/PresentBox  inactive
/Countdown = Resident/Event/Countdown  at -60 316

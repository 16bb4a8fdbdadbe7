size 330 101
Animator Asset=Resident/Event/PancakeEvent/Pancake
SeComponent AudioClip=[Sound/SE/SE_A_C034_N001_V001]
/Picture  size 330 101
  Image Sprite=Resident/Event/PancakeEvent/Images/Pancake TakesTouches=no

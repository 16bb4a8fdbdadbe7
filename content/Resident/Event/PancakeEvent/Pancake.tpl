size 330 101
Animator Asset=Resident/Event/PancakeEvent/Pancake
/Picture  size 330 101
  Image Sprite=Resident/Event/PancakeEvent/Images/Pancake TakesTouches=no

// Ormand's jar, as full as it is, with its lid on.
size 420 540
SavingsJar
/Glass  fill
  Image Sprite=Resident/Event/BankEvent/Images/Jar4 TakesTouches=no
  SpriteVariationControl Sprites=[Resident/Event/BankEvent/Images/Jar0 Resident/Event/BankEvent/Images/Jar1 Resident/Event/BankEvent/Images/Jar2 Resident/Event/BankEvent/Images/Jar3 Resident/Event/BankEvent/Images/Jar4]
/Lid  at 0 140  size 260 92
  Image Sprite=Resident/Event/BankEvent/Images/Lid TakesTouches=no

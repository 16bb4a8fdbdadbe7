size 1920 1080
Canvas Grows=1.5
/Text_Main  anchor bottom  at 50 44  size 700 60
  Text Font=Fonts/Title Size=42 Style=Look/OutlinedTeal Color=paper TakesTouches=no
  UITextControl textID=UT9208

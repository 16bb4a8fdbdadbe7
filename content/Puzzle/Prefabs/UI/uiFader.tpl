size 1920 1080
Canvas
/Dark  fill -40
  Image Color=black

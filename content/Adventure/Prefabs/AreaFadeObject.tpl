size 1920 1080
Canvas Order=-50
AreaFadeObject
/Cover  fill
  Image Color=teal-deep/50 TakesTouches=no
  ImageFadeController

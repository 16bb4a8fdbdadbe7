base Character/Parts/Sasuke
@Figure/Arm  inactive

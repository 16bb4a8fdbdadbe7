base Character/Parts/Jack
@Figure/Arm  inactive

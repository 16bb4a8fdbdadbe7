base Character/Parts/Carlos
@Figure/Arm  inactive

base Character/Parts/Ormand
@Figure/Arm  inactive

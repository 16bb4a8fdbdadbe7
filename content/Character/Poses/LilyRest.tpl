base Character/Parts/Lily
@Figure/Arm  inactive

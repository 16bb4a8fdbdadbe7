base Character/Parts/Rosalind
@Figure/Arm  inactive

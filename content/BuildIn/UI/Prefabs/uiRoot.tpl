size 1920 1080
Canvas Grows=1.15

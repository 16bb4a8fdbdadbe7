size 1920 1080
Canvas

// On stage people are as tall as they are.
scale 0.78

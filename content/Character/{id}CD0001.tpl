each id: CHR0001 CHR0002 CHR0003 CHR0004 CHR0005 CHR0006; height: 0.8 0.86 0.8 0.66 0.84 0.76
// On stage they are as tall as they are.
scale {height}

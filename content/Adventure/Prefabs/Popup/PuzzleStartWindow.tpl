// Opens the window before a stage, which has a template of its own.
fill
UIPuzzleStartWindow

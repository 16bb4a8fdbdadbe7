// Splashes, and their sound.
base BackGround/Life/Water
SeComponent AudioClip=[Sound/SE/SE_A_C031_N006_V001] seVolume=[0.5]
Animator Asset=BackGround/Life/Sounds

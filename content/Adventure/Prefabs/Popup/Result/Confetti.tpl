// Thrown up from below the picture.
SortingGroup SortingLayer=FrontUI_0
ParticleSystem Sprite=Common/Images/White Burst=110 Duration=0.1 Area=14,0.5 Life=2,3 Speed=11,20 Spread=40 Drag=0.9 Gravity=9 Size=0.14,0.26 Tumbles Spin=-260,260 Colors=[strawberry lemon kiwi blueberries grapes tulip] Fades=[0:1 0.8:1 1:0] Grows=[0:1 1:1] PlaysOnActivation=no

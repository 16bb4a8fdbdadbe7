// The stage of a scene. Its places go from left to right, a little below the lower edge of the picture; the last two are outside.
at 0 -5.9
AdventureScenarioPart
GroundView Largest=1
/Places
  /FarLeft  at -7.2 0
  /Left  at -3.7 0
  /Center  at 0 0
  /Right  at 3.7 0
  /FarRight  at 7.2 0
  /OffLeft  at -15 0
  /OffRight  at 15 0
/Character
  ScenarioCharacterManager PosObjects=[@Places/FarLeft @Places/Left @Places/Center @Places/Right @Places/FarRight @Places/OffLeft @Places/OffRight]
  // Behind the people: the light around whoever shines, and around what is held up.
  /Shine  at 0 6.2  scale 3.4
    SpriteRenderer Sprite=Common/Images/Effect/Glow Color=amber-light/0 Order=0
  /Rays  at 0 8.8
    SpriteRenderer Sprite=Common/Images/Rays Color=paper/0 Order=0

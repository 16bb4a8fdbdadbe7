// The stage of a scene. Its places go from left to right, a little below the lower edge of the picture; the last two are outside.
AdventureScenarioPart
/Places
  /FarLeft  at -7.2 -5.9
  /Left  at -3.7 -5.9
  /Center  at 0 -5.9
  /Right  at 3.7 -5.9
  /FarRight  at 7.2 -5.9
  /OffLeft  at -15 -5.9
  /OffRight  at 15 -5.9
/Character
  ScenarioCharacterManager PosObjects=[@Places/FarLeft @Places/Left @Places/Center @Places/Right @Places/FarRight @Places/OffLeft @Places/OffRight]

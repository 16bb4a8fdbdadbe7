// The stage of a scene. Its places go from left to right; 1 to 3 are always to be seen, also in a narrow window.
AdventureScenarioPart
/Places
  /FarLeft  at -7.4 -4.8
  /Left  at -4.2 -4.8
  /Center  at 0 -4.8
  /Right  at 4.2 -4.8
  /FarRight  at 7.4 -4.8
  /OffLeft  at -15 -4.8
  /OffRight  at 15 -4.8
/Character
  ScenarioCharacterManager PosObjects=[@Places/FarLeft @Places/Left @Places/Center @Places/Right @Places/FarRight @Places/OffLeft @Places/OffRight]

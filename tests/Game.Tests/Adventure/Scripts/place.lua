-- The place: what surrounds it, who is there, and what moves the whole picture.
SetParameterUIActive(false)
waitFor(IsParamUIDisAppearDone)
assert(IsParamUIAnimDone() and not IsParamUIAppearDone())
SetParameterUIActive(true)
waitFor(IsParamUIAppearDone)
SetUIActive(3, false)
DoAdvUIHighLight(1)
SetAdvUIAnimTrigger("Highlighting", 2)
DoAdvUIWait(1)
SetUIActive(3, true)

SetInvestigationNum(40)
SubInvestigationNum(10)
assert(GetInvestigationNum() == 30)
SetRequestInvestigationGaugeData "SI_S001_F000_E001_C040"
SetRequestInvestigationGaugeDataForLatestScenarioID()
waitFor(CheckInvestigationGaugeLoaded)
SetIsForceStopRequestToInvestigationGauge(true)
DoInvestigationPerform(true)
assert(CheckInvestigationGaugePerformDone())
SetIsForceStopRequestToInvestigationGauge(false)
DoInvestigationPerform(false)
assert(not CheckInvestigationGaugePerformDone())
ForceCloseToInvestigationGauge()
waitFor(CheckInvestigationGaugePerformDone)

AddDeployAreaCharacterData("Pos_Left", "CHR0001", 1, "", "", "BALLOON_BENCH", "GUEST")
DoDeployAreaData()
DoDeployAreaBackgroundData "BG_FOUNTAIN"
assert(not CheckChangeAreaDone())
waitFor(CheckChangeAreaDone)
SetAllMainPartObjectsActive(false)
SetAllMainPartObjectsActive(true)
PlayHighlightingEffectMainPartObject "GUEST"
EndHighlightingEffectMainPartObject "GUEST"
assert(not CanMainPartObjectMissionPlay "SI_S001_F000_E001_C060" and not CanMainPartObjectMissionPlayCheckAll())

AreaFadeOut()
AreaFadeIn()
SetBackgroundColor "grey"
SetBackground "STILL_S001_F000_A"
AdventureFadeObjectActive(true)
AdventureFadeColorRGB(1, 0, 0, 0.1)
assert(not CheckScreenColorChangeDone())
waitFor(CheckScreenColorChangeDone)
AdventureFadeObjectActive(false)
ScreenRandomMove(0.1, 0.2, 60)
assert(CheckScreenVibrationDone() and not CheckScreenRandomMoveDone())
ForceStopScreenRandom()
waitFor(CheckScreenRandomMoveDone)
ScreenRandomMove(0.1, 0.2, 60)
ScreenVibration(0.2) -- takes its place
assert(not CheckScreenVibrationDone())
waitFor(CheckScreenRandomMoveDone)
waitFor(CheckScreenVibrationDone)

-- A scene that is directed command by command.
assert(not LoadMessage "X" and not LoadSubMessage "X" and not LoadTutorialMessage())
LoadCharacter("CHR0001", 0)
LoadCharacter("CHR0002", 1)
assert(not SetNextMessage("CHR0001", "SI_S001_F000_E001_C060_TITLE", ""))
SetMainPartUIActve(false)
ChangePartNotFade "ScenarioPart"
waitFor(CheckChangePartDone)
waitFor(CheckLoaded)
SetFixedPosition("CHR0001", 1, 0)
ChangeCharacterPattern("CHR0001", 0)
ChangeCharacterPattern("CHR0002", 1)
waitFor(IsActionDoneAllCharacter)

assert(BeginMessage("CHR0001", "SI_S001_F000_E001_C060_TITLE", ""))
assert(not IsMessageWritingDone())
waitFor(IsMessageWritingDone)
AppendMessage("SI_S001_F000_E001_C050_TITLE", true)
assert(not IsMessageWritingDone())
SetMessageWindowPos "Up"
SetScenarioBalloonPos(1, 3)
SetMessageNameWindowActive(false)
SetFastForwardButtonActive(false)
assert(not BindCharaIDToBalloonIndex("", 3) and BindCharaIDToBalloonIndex("CHR0002", 0))
SetMessageWindowActive(false)
SetCenterMessage "SI_S001_F000_E001_C050_TITLE"
assert(not IsCenterMessageWritingDone())
waitFor(IsCenterMessageWritingDone)

SetScenarioCharacterColor("CHR0001", "red", 0)
SetScenarioCharacterColorRGB("CHR0002", 0.5, 0.5, 1, 0)
SetCharacterFrontDrawing("CHR0001", true)
DoLipSync "CHR0001"
StopScenarioCharacterAnimation "CHR0001"
PlayScenarioCharacterAnimation "CHR0001"
SetScenarioCharacterAlpha("CHR0002", 0, 0.1)
assert(not IsScenarioCharaFadeDone "CHR0002")
waitFor(IsScenarioCharaFadeDone, "CHR0002")
ScenarioCharacterSetActive("CHR0001", false)

LoadPhoneCharacter("CHR0003", 0)
LoadPhoneBackground("STILL_S001_F000_A", "STILL_S001_F000_B")
DoLoadPhoneResources()
assert(not CheckLoaded())
waitFor(CheckLoaded)
ChangePhoneBackgroundSprite "STILL_S001_F000_B"
SetPhonePerformUIActive(true)
assert(BeginPhoneMessage("CHR0003", "SI_S001_F000_E001_C060_TITLE", ""))
SetPhoneCharacterAlpha("CHR0003", 0, 0.1)
assert(not IsPhoneCharaFadeDone "CHR0003")
waitFor(IsPhoneCharaFadeDone, "CHR0003")

assert(CheckAddKeyLoaded() and CheckAddSubScenarioLoaded())
LoadAddKeyProduction(true)
LoadAddSubScenarioProduction(false)
assert(CheckPopupUIActive())
UnLoadAddKeyProduction()
SetKeywordMemoOpenClose(true)
KeywordMemoDestroy()
DoChoiceStopRecoverBGM()
DoChoiceWithSpriteStopRecoverBGM()

LoadSE "SE_A_C031_N001_V001"
LoadVoice("CHR0001", "0001")
waitFor(IsLoadedSEAll)
waitFor(IsLoadedAllVoice)
assert(IsLoadedSE "Sound/SE/SE_A_C031_N001_V001" and IsLoadedVoice("CHR0001", "0001") and IsPlayedSE "SE_A_C031_N001_V001")
PlayLoopSE "SE_A_C031_N001_V001"
assert(not IsPlayedSE "SE_A_C031_N001_V001")
StopSE "SE_A_C031_N001_V001"
assert(IsPlayedSE "SE_A_C031_N001_V001")
StopVoice("CHR0001", "0001")
StopAllVoice()

LoadVideo "tavi_edit_A"
waitFor(IsLoadedVideo)
PlayVideo()
assert(not IsVideoEnd())

assert(not IsNowMissionFlagNameMatch "X" and CheckChangeSceneDone())
ScenarioEndProcessing()
waitFor(CheckScenarioEndDone)
waitFor(CheckChangePartDone)

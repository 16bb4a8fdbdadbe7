-- What the words of a scene do. The build puts this behind every scene, and the scene calls it.
-- What moves goes on by itself: directions that stand together happen together, and whoever speaks waits for them.

local isClosed = true -- the picture is dark; whatever is seen next opens it
local standing = {}   -- who is on stage, and where
local caller          -- who is on the telephone
local shown = ""      -- the picture that fills the screen
local painting = {}   -- who is said to be in it
local page            -- the memo beside the scene
local faces = {}      -- with which face whoever is only heard will come
local shining         -- who is the light of the scene
local isCleared = false -- a card has the stage, or had it last
local isBeforeStage = not IsBoosterUnLockPuzzleStartUIDone() -- in the window before a stage, which brings a booster

function waitFor(isDone, ...)
  while not isDone(...) do coroutine.yield() end
end

local function rest()
  waitFor(CheckChangeAreaDone)
  waitFor(IsActionDoneAllCharacter)
  waitFor(CheckScreenFadeDone)
  waitFor(CheckScreenColorChangeDone)
end

-- The player wants to go on. What was asked for in an earlier frame does not count.
local function turnPage()
  repeat coroutine.yield() until CheckNextActionEvent()
end

-- A card fills the middle, and nobody looks out behind it. They come back when the play goes on.
local function clear_stage(isClear, time)
  if isCleared == isClear then return end
  isCleared = isClear
  for who in pairs(standing) do SetScenarioCharacterAlpha(who, isClear and 0 or 1, time or 0.2) end
end

local function close()
  if isClosed then return end
  isClosed = true
  rest()
  SetMessageWindowActive(false)
  AdventureFadeObjectActive(true)
  AdventureFadeColor("black", 0)
  AdventureFadeAlpha(1, 0.3)
  waitFor(CheckScreenFadeDone)
  clear_stage(false, 0)
end

local function open(isForCard)
  if not isForCard then clear_stage(false) end
  if not isClosed then return end
  isClosed = false
  waitFor(CheckChangeAreaDone)
  -- A curtain that has not opened yet opens on the stage itself.
  AdventureFadeAlpha(0, CheckScreenFadeDone() and 0.3 or 0)
end

-- ---- the beginning and the end

-- A replay calls this when the screen is ready for it; nobody can turn a page meanwhile.
function ScenarioStart()
  waitFor(CheckChangePartDone)
  ChangePartNotFade "ScenarioPart"
  if setting.place then ChangeArea(setting.place) end
  if setting.music then PlayBGM(setting.music) end
  waitFor(CheckChangePartDone)
end

local function prepare()
  for _, kind in ipairs { "person", "caller", "view", "voice", "sound", "still", "memo" } do needs[kind] = needs[kind] or {} end
  for _, person in ipairs(needs.person) do LoadCharacter(person[1], person[2]) end
  for _, person in ipairs(needs.caller) do LoadPhoneCharacter(person[1], person[2]) end
  for _, view in ipairs(needs.view) do LoadPhoneBackground(view) end
  if #needs.caller > 0 then DoLoadPhoneResources() end
  for _, voice in ipairs(needs.voice) do LoadVoice(voice[1], voice[2]) end
  for _, name in ipairs(needs.sound) do LoadSE(name) end
  for _, name in ipairs(needs.still) do LoadStill(name) end
  if needs.film then LoadVideo(needs.film[1]) end
end

-- What the scene has told turns into a piece of the casefile's picture.
local function puzzle()
  if not setting.jigsaw then return end
  LoadAdventurePieceInstantiate(setting.jigsaw)
  waitFor(IsAdventurePieceLoaded)
  if IsPiecePerformanceEnd() then return end
  rest()
  SetMessageWindowActive(false)
  SetAdventurePieceUI(setting.jigsaw)
  UnLockAdventurePieceUI(setting.jigsaw)
  waitFor(IsPiecePerformanceEnd)
  CloseAdventurePieceUI()
end

-- A lesson happens at the place itself, where nothing else can be touched meanwhile.
local function teach(scene)
  if isBeforeStage then
    waitFor(CheckPopupUIActionDone)
  else
    -- Whoever has just opened a window looks at that first.
    while CheckPopupUIActive() do coroutine.yield() end
    SetAdvAllButtonActive(false)
    SetMainPartUIActve(true)
    SetParameterUIActive(true)
    waitFor(IsParamUIAppearDone)
    waitFor(CheckInvestigationGaugePerformDone)
  end
  scene()
  if CheckPopupUIActive() then SetMainPartUIActve(false) end
  ScenarioEndProcessing()
end

function play(scene)
  if needs.guide then return teach(scene) end
  -- Behind a curtain it is dark already.
  local hasCurtain = not CheckScreenFadeDone()
  AdventureFadeObjectActive(true)
  AdventureFadeColor("black", 0)
  AdventureFadeAlpha(1, hasCurtain and 0 or 0.25)
  prepare()
  coroutine.yield()
  if not hasCurtain then waitFor(CheckScreenFadeDone) end
  waitFor(CheckLoaded)
  waitFor(IsLoadedSEAll)
  waitFor(IsLoadedAllVoice)
  waitFor(CheckStillLoaded, "")
  ScenarioStart()
  coroutine.yield() -- a replay holds the scene here
  scene()
  puzzle()
  close()
  ScenarioEndProcessing()
  -- It stays dark until the place is there, or another scene.
  waitFor(CheckScenarioEndDone)
  waitFor(CheckChangePartDone)
end

-- ---- people

-- People at the right look to the left, so that all face each other.
local function face(who, place) SetScenarioCharacterReverse(who, place == 3 or place == 4 or place == 6) end

-- Whoever was only heard so far is seen now.
local function comeIn(who)
  if faces[who] then ChangeCharacterPattern(who, faces[who]) end
  faces[who] = nil
end

-- Goes there; whoever was not on stage simply stands there.
function go(who, place)
  comeIn(who)
  face(who, place)
  if standing[who] then
    SetFixedPosition(who, place, 0.5)
  else
    SetFixedPosition(who, place, 0)
    if not isClosed then appears(who) end
  end
  standing[who] = place
end

function look(who, face)
  if who == caller then ChangePhoneCharacterPattern(who, face) else ChangeCharacterPattern(who, face) end
end

-- Places 5 and 6 lie outside of the picture, left and right.
local function offStage(place) return place < 2 and 5 or 6 end

function enters(who, place)
  open()
  comeIn(who)
  place = place or 2
  SetScenarioCharacterAlpha(who, 1, 0)
  face(who, place)
  SetFixedPosition(who, offStage(place), 0)
  SetFixedPosition(who, place, 0.8)
  standing[who] = place
end

function leaves(who, place)
  open()
  local way = offStage(place or standing[who] or 2)
  SetScenarioCharacterReverse(who, way == 5)
  SetFixedPosition(who, way, 0.8)
  standing[who] = nil
end

function appears(who, place)
  open()
  comeIn(who)
  if place then
    face(who, place)
    SetFixedPosition(who, place, 0)
    standing[who] = place
  end
  SetScenarioCharacterAlpha(who, 0, 0)
  SetScenarioCharacterAlpha(who, 1, 0.4)
end

function fades(who)
  open()
  SetScenarioCharacterAlpha(who, 0, 0.4)
  standing[who] = nil
end

-- A small move from where somebody stands, and back.
local function move(who, x, y, time)
  local at = stage[standing[who] + 1]
  CharacterMoveOrder(who, at[1] + x, at[2] + y, time)
  waitFor(IsActionDone, who)
end

function hops(who)
  open()
  move(who, 0, 0.45, 0.1)
  move(who, 0, 0, 0.12)
end

function bows(who)
  open()
  move(who, 0, -0.4, 0.2)
  move(who, 0, 0, 0.25)
end

function trembles(who)
  open()
  for _ = 1, 4 do
    move(who, 0.08, 0, 0.04)
    move(who, -0.08, 0, 0.04)
  end
  move(who, 0, 0, 0.04)
end

-- The only light there is, for as long as it is dark around them.
function shines(who)
  open()
  shining = who
  SetScenarioCharacterColorRGB(who, 2, 2, 2, 0.4)
end

-- ---- words

local function write(command, ...)
  open()
  rest()
  waitFor(command, ...)
  turnPage()
end

function say(who, face, text, name)
  if not face then
    -- as before
  elseif who == caller or standing[who] then
    look(who, face)
  else
    faces[who] = face
  end
  write(who == caller and SetPhoneNextMessage or SetNextMessage, who, text, name)
end

function think(who, face, text, name)
  NotAutoLipSync()
  say(who, face, text, name)
end

function voice(who, sound) PlayVoice(who, sound) end

function nobody(text) write(SetNextMessage, "", text, "") end

function caption(text)
  SetMessageWindowActive(false)
  write(SetCenterMessage, text)
  SetCenterMessageActive(false)
end

function notice(text)
  open()
  DoMapNotification(text)
end

-- The number of the answer, counted from 1.
function ask(who, title, ...)
  open()
  rest()
  SetAndLoadChoiceMessage(title, ...)
  LoadChoiceCharacter(who)
  waitFor(CheckChoiceCharacterLoaded)
  SetMessageWindowActive(false)
  SetChoiceObjectActive(true)
  repeat coroutine.yield() until GetChoiceIndex() >= 0
  waitFor(CheckPopupUIActionDone)
  return GetChoiceIndex() + 1
end

-- The same with two pictures to choose from.
function ask_pictures(who, title, left, right, leftText, rightText)
  open()
  rest()
  SetAndLoadChoiceWithSprite(left, right, leftText, rightText, title, who)
  waitFor(CheckChoiceWithSpriteLoaded)
  SetMessageWindowActive(false)
  SetChoiceWithSpriteObjectActive(true)
  repeat coroutine.yield() until GetChoiceWithSpriteIndex() >= 0
  waitFor(CheckPopupUIActionDone)
  return GetChoiceWithSpriteIndex() + 1
end

-- ---- the picture

function place(name)
  close()
  for who in pairs(standing) do SetFixedPosition(who, offStage(0), 0) end
  standing = {}
  ChangeArea(name)
  waitFor(CheckChangeAreaDone)
end

-- The place changes around the people, in the wink of an eye.
function around(name)
  open()
  rest()
  AdventureFadeColor("black", 0)
  AdventureFadeAlpha(1, 0)
  if shining then SetScenarioCharacterColorRGB(shining, 1, 1, 1, 0) end
  shining = nil
  ChangeArea(name)
  waitFor(CheckChangeAreaDone)
  StartWaitTime(0.3)
  waitFor(CheckWaitTimeDone)
  AdventureFadeAlpha(0, 0.8)
end

function dark() close() end

function light(red, green, blue)
  waitFor(CheckChangeAreaDone)
  SetBackgroundColorRGB(red, green, blue)
end

function flash()
  open()
  rest()
  AdventureFadeColor("white", 0)
  AdventureFadeAlpha(0.9, 0)
  coroutine.yield()
  AdventureFadeAlpha(0, 0.5)
end

function shake(strength)
  open()
  ScreenVibration(strength or 0.15)
end

function show(thing)
  open()
  SetScenarioItemSprite("Big", thing)
end

function hide() SetScenarioItemActive(false) end

function picture(name)
  for who in pairs(painting) do BindCharaIDToBalloonIndex(who .. "_NAME", -2) end
  painting = {}
  if shown ~= "" then SetStillActive(shown, false) end
  if name ~= "" then
    SetMessageWindowActive(false) -- it is seen whole until somebody speaks
    SetStillActive(name, true)
  end
  shown = name
  open()
end

-- Out of the dark, and back into it. The music goes on.
function film(name)
  close()
  if name ~= needs.film[1] then LoadVideo(name) end
  waitFor(IsLoadedVideo)
  PlayVideo()
  waitFor(IsVideoEnd)
end

-- Where somebody is in that picture: their words come from there.
function painted(who, place)
  painting[who] = true
  BindCharaIDToBalloonIndex(who .. "_NAME", place)
end

-- Nowhere in it, though they stand behind it.
function outside(who) painted(who, -1) end

-- Without a time: until everything has come to rest. A page that is turned ends the pause.
function wait(seconds)
  open()
  rest()
  if not seconds then return end
  StartWaitTime(seconds)
  repeat coroutine.yield() until CheckWaitTimeDone() or CheckNextActionEvent()
end

-- ---- what is heard

function music(name) PlayBGM(name) end

function quiet() StopBGM(1) end

function sound(name) PlaySE(name) end

function loop(name) PlayLoopSE(name) end

function hush(name) StopSE(name) end

-- ---- the telephone

function phone(who, face, view)
  for _, person in ipairs(needs.caller) do PhoneCharacterSetActive(person[1], person[1] == who) end
  caller = who
  look(who, face)
  ChangePhoneBackgroundSprite(view)
  open()
  SetPhonePerformUIActive(true)
end

function hang_up()
  caller = nil
  SetPhonePerformUIActive(false)
end

-- ---- great moments

-- Somebody bursts into the picture. 0 names the riddle, 1 the answer.
function cut_in(id, kind)
  open()
  rest()
  InstantiateCharacterCutIn()
  SetCharacterCutInParameter(id, kind)
  waitFor(CheckCharacterCutInSpriteLoaded)
  SetMessageWindowActive(false)
  SetCharacterCutInActive(true)
  waitFor(CheckPopupUIActionDone)
  SetCharacterCutInActive(false)
end

function episode(title)
  close()
  DoNextProduction(title)
  waitFor(CheckPopupUIActionDone)
end

-- Writes on the page that is open, or on a new one when that is full.
function memo(keyword)
  if page and page.written == 3 then hide_memo() end
  open()
  rest()
  if not page then
    local first = 1
    while needs.memo[first] ~= keyword do first = first + 1 end
    page = { written = 0 }
    SetKeywordMemoText(table.unpack(needs.memo, first, math.min(first + 2, #needs.memo)))
    SetKeywordMemoOpenClose(true)
    waitFor(CheckPopupUIActionDone)
  end
  OpenKeywordMemo(page.written)
  waitFor(CheckKeywordWritingDone, page.written)
  page.written = page.written + 1
end

function hide_memo()
  SetKeywordMemoOpenClose(false)
  waitFor(CheckPopupUIActionDone)
  page = nil
end

function clue(name)
  open(true)
  rest()
  SetAddKeyProduction(name, false)
  waitFor(CheckAddKeySpriteLoaded)
  SetMessageWindowActive(false)
  SetAddKeyProductionAvtive(true)
  clear_stage(not CheckPopupUIActionDone()) -- a replay shows no card
  waitFor(CheckPopupUIActionDone)
  UnLoadAddKeyProduction()
end

function side_mission(name)
  open(true)
  rest()
  SetAddSubScenarioProduction(name, false)
  waitFor(CheckAddSubScenarioSpriteLoaded)
  SetMessageWindowActive(false)
  SetAddSubScenarioProductionAvtive(true)
  clear_stage(not CheckPopupUIActionDone())
  waitFor(CheckPopupUIActionDone)
  UnLoadAddSubScenarioProduction()
end

-- ---- lessons

local patience = 20 -- seconds after which a lesson goes on without the player
local clickTime = 0.5 -- from the touch that may be one on a button to its click; a longer press still works while the words go

local lit = {} -- parts of the screen that have their holes in the dark

local function light_part(part, isOn)
  if not lit[part] then
    LoadTutorialMaskForComponent(part)
    lit[part] = true
    coroutine.yield()
  end
  SetActiveTutorialMaskForComponent(part, isOn)
end

-- Whoever says something else goes on from there.
function lesson(guide)
  CreateTutorialGimmick()
  SetTutorialCharacter(guide)
  waitFor(CheckTutorialCharaIconLoaded)
  waitFor(CheckTutorialFingerIconLoaded)
  SetTutorialBlackoutAlpha(0.3, 0.6)
  if isBeforeStage then light_part(tonumber(needs.part[1]), true) end
end

local function say(text)
  SetTutorialMessageProcessing(text)
  SetTutorialMessageActiveProcessing(true)
end

local function tell(text, y)
  SetTutorialMessageWindowPos(0, 0, y, 0)
  say(text)
  waitFor(CheckTutorialWindowAnimDone)
end

local function fallSilent()
  waitFor(CheckTutorialWindowAnimDone)
  SetTutorialMessageActiveProcessing(false)
  waitFor(CheckTutorialWindowAnimDone)
end

-- In the window before a stage they cover its buttons, which nobody needs yet, and leave goals and boosters to be seen.
local function overButtons() return GetUIPosToTable(tonumber(needs.part[1])).y * 4 end

function explain(text)
  tell(text, isBeforeStage and overButtons() or 0)
  turnPage()
  fallSilent()
end

function unlock()
  DoBoosterUnLockAnimPuzzleStartUI()
  waitFor(IsBoosterUnLockPuzzleStartUIDone)
  DoBoosterUnLockPuzzleStartUI()
end

-- In the window before a stage: whoever does not want it along taps elsewhere, and whoever was quicker needs no telling.
local function point_at_booster(part, text)
  if IsBoostItemPuzzleStartUISelected() then return end
  local at = GetUIPosToTable(part)
  light_part(part, true)
  SetTutorialFingerPos(0, at.x, at.y * -0.9, 0)
  SetTutorialFingerEulerAngle(0, 0, 0)
  SetTutorialFingerActive(true)
  tell(text, overButtons())
  repeat coroutine.yield() until IsBoostItemPuzzleStartUISelected() or CheckNextActionEvent()
end

-- Only that part can be seen and tapped, and counters are only shown; a tap elsewhere goes on without it. It stands elsewhere when the
-- window gets another shape.
local function point_at_screen(part, text)
  local isButton = part < 10
  if isButton then SetAdvUIButtonActive(true, part) end -- what is lit has its full colour
  say(text)
  light_part(part, true)
  SetTutorialFingerActive(true)
  StartWaitTime(patience)
  local frames, isTapped = 0, false
  repeat
    coroutine.yield()
    frames = frames + 1
    if frames % 30 == 0 then light_part(part, true) end
    if not isTapped and CheckTutorialWindowAnimDone() and CheckNextActionEvent() then
      isTapped = true -- whoever taps on and on shall not wait for longer
      StartWaitTime(isButton and clickTime or 0)
    end
  until isButton and IsAdvUIClick(part) or CheckWaitTimeDone()
end

function point_at(part, text)
  if isBeforeStage then point_at_booster(part, text) else point_at_screen(part, text) end
  SetTutorialFingerActive(false)
  light_part(part, false)
  fallSilent()
end

-- How an episode goes on. The build puts its missions before this, as the tables have them. The script is run at two times: whenever the
-- player comes to a place, for what it offers there, and at the end of each mission.

-- The mission at which the story stands.
local function current()
  for _, mission in ipairs(missions) do
    if GetScenarioProgress() == GetScenarioProgressValue(mission.step) then return mission end
  end
end

-- On to the next mission, if this one has been played.
local function goOn()
  local mission = current()
  if not mission or mission.flag and GetScenarioFlag(mission.flag) then return false end
  SetScenarioProgress(mission.next)
  SetScenarioNumber(table.unpack(mission.episode))
  for _, flag in ipairs(mission.opens) do SetScenarioFlag(flag, true) end
  return true
end

function Setting_2()
  if goOn() then
    -- A new game, or one that was ended before it could go on.
    RELOAD_SETTING = true
  elseif current() then
    AddScenario(current().id)
  end
end

return goOn

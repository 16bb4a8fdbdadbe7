-- How an episode goes on. The build puts its missions before this, as the tables have them. The script is run at two times: whenever the
-- player comes to a place, for what it offers there, and at the end of each mission.

-- The missions of the step at which the story stands that are still to be played, and one of that step.
local function current()
  local open, any = {}, nil
  for _, mission in ipairs(missions) do
    if GetScenarioProgress() == GetScenarioProgressValue(mission.step) then
      any = mission
      if not mission.flag or GetScenarioFlag(mission.flag) then open[#open + 1] = mission end
    end
  end
  return open, any
end

-- On to the next mission, if this one has been played.
local function goOn()
  local open, mission = current()
  if not mission or mission.flag and #open > 0 then return false end
  SetScenarioProgress(mission.next)
  SetScenarioNumber(table.unpack(mission.episode))
  for _, flag in ipairs(mission.opens) do SetScenarioFlag(flag, true) end
  return true
end

function Setting_2()
  if goOn() then
    -- A new game, or one that was ended before it could go on.
    RELOAD_SETTING = true
  else
    for _, mission in ipairs((current())) do AddScenario(mission.id) end
  end
end

return goOn

-- Whenever the player comes to a place: the place, then whom and what there is to meet.
-- The script of the episode has its turn in between, with the missions.

function Setting_1()
  DoAreaDataSetting()
  DoMainMenuKeyDataSetting()
  DoMainMenuProfileDataSetting()
  DoSubMissionDataSetting()
end

function Setting_3()
  while not CheckSetAreaDataDone() do coroutine.yield() end
  DoAreaDeploy()
end

function Setting_5()
  while not CheckChangeAreaDone() do coroutine.yield() end
end

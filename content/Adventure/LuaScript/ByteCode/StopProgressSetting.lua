-- The place at which the player waits for more of the story.

return function()
  DoAreaDataSetting()
  DoMainMenuKeyDataSetting()
  DoMainMenuProfileDataSetting()
  DoSubMissionDataSetting()
  while not CheckSetAreaDataDone() do coroutine.yield() end
  DoAreaDeploy()
  while not CheckChangeAreaDone() do coroutine.yield() end
end

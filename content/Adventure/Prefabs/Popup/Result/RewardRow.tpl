// Rewards beside one another.
size 1200 220
RewardRow
Row Gap=24
/Reward = Adventure/Prefabs/Popup/Result/RewardItem  inactive

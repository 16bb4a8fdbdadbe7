base Puzzle/Prefabs/PuzzleResult/Inspiration
ResultReward Place=2,1.7 WaitTime=0.18

base Puzzle/Prefabs/PuzzleResult/Inspiration
ResultReward Place=1.6,2.6 WaitTime=0.18

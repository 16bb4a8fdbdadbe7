base Puzzle/Prefabs/PuzzleResult/Inspiration
ResultReward Place=-0.6,1.5

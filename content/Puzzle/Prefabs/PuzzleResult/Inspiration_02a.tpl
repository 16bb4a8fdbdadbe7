base Puzzle/Prefabs/PuzzleResult/Inspiration
ResultReward Place=-1.5,2.4

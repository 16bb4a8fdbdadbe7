base Puzzle/Prefabs/Objects/LawnMower/LawnMower

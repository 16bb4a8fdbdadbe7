base Puzzle/Prefabs/Objects/LawnMower/LawnMower
@Root/Body  turn 270

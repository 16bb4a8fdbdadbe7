// A raft on the pad: the piece that waits behind its crates, and a crate for every hit that it still needs.
SortingGroup
/Raft
  Animator Asset=Puzzle/Prefabs/Objects/Boat/Cargo
  /Hull
    SpriteRenderer Sprite=Puzzle/Images/Gimmick/Cargo0
  /Cargo_Item  at 0 0.24  scale 0.72
    SpriteRenderer Order=1
  /Crate1  at -0.21 -0.13  scale 0.86
    SpriteRenderer Sprite=Puzzle/Images/Gimmick/CargoCrate Order=2
  /Crate2  at 0.22 -0.13  scale 0.86
    SpriteRenderer Sprite=Puzzle/Images/Gimmick/CargoCrate Order=3

// A long chain is praised, above in the board, where it hides neither goals nor moves. Each word has its own size and colour.
/PraiseWord_000 = Puzzle/Prefabs/PraiseWord/Word  inactive
/PraiseWord_001 = Puzzle/Prefabs/PraiseWord/Word  scale 1.12  inactive
  @Words
    Text Color=amber-light
    UITextControl textID=UT9206
/PraiseWord_002 = Puzzle/Prefabs/PraiseWord/Word  scale 1.24  inactive
  @Words
    Text Color=gold
    UITextControl textID=UT9207

// A long chain is praised. Each word has its own size and colour.
/PraiseWord_000 = Puzzle/Prefabs/PraiseWord/Word  inactive
/PraiseWord_001 = Puzzle/Prefabs/PraiseWord/Word  scale 1.12  inactive
  @Words
    Text Words="Great!" Color=amber-light
/PraiseWord_002 = Puzzle/Prefabs/PraiseWord/Word  scale 1.24  inactive
  @Words
    Text Words="Wonderful!" Color=gold

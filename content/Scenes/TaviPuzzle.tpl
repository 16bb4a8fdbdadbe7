// Empty: the puzzle builds everything itself.
/"Main Camera"
  Camera Background=teal-deep

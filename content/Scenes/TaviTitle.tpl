/"Main Camera"
  Camera Background=black

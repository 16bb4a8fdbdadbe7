/"Main Camera"
  Camera Background=sky

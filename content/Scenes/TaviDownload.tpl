/"Main Camera"
  Camera Background=teal-dark

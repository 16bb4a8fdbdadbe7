Console.WriteLine("Tavi");

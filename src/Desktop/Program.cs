Console.WriteLine("Lobbyhop");

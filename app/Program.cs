Console.WriteLine("Brindlecourt");

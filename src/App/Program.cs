System.Console.WriteLine("Torvik");

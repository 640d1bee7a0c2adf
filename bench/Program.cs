using Bench;

// dotnet run -c Release --project bench [part of a section's name]
string wanted = args.Length > 0 ? args[0] : "";
var sections = typeof(Section)
    .Assembly.GetTypes()
    .Where(type => type.IsSubclassOf(typeof(Section)) && type.Name.Contains(wanted, StringComparison.OrdinalIgnoreCase))
    .OrderBy(type => type.FullName, StringComparer.Ordinal);
foreach (var type in sections)
{
    Console.WriteLine();
    Console.WriteLine(type.Name);
    using var game = new Game();
    ((Section)Activator.CreateInstance(type)!).Run(game);
    foreach (var (error, _) in game.Errors)
        Console.WriteLine($"  FAILED {error.Message}");
}

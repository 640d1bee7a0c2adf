using Bench;

// dotnet run -c Release --project bench [part of a section's name]
var all = typeof(Section)
    .Assembly.GetTypes()
    .Where(static type => type.IsSubclassOf(typeof(Section)))
    .OrderBy(static type => type.FullName, StringComparer.Ordinal)
    .ToList();
var wanted = all.FindAll(type => args.Length > 0 && type.Name.Contains(args[0], StringComparison.OrdinalIgnoreCase));
if (wanted.Count == 0)
    Console.WriteLine($"Name one of these: {string.Join(", ", all.Select(static type => type.Name))}");
foreach (var type in wanted)
{
    Console.WriteLine();
    Console.WriteLine(type.Name);
    using var game = new Game();
    ((Section)Activator.CreateInstance(type)!).Run(game);
    foreach (var (error, _) in game.Errors)
        Console.WriteLine($"  FAILED {error.Message}");
}

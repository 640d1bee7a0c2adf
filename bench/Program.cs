/*
 * Runs each section whose type name contains the first argument, whatever its case, on a new game
 * that is disposed before the next section starts, and then prints the errors that game collected.
 */
using Bench;

// dotnet run -c Release --project bench [part of a section's name]
var all = typeof(Section)
    .Assembly.GetTypes()
    .Where(static type => type.IsSubclassOf(typeof(Section)))
    .OrderBy(static type => type.FullName, StringComparer.Ordinal)
    .ToList();
var wanted = all.FindAll(type => args.Length > 0 && type.Name.Contains(args[0], StringComparison.OrdinalIgnoreCase));
if (wanted.Count == 0)
{
    var names = $"Name one of these: {string.Join(", ", all.Select(static type => type.Name))}";
    // No argument at all is treated like a call for help and ends with 0; a name that matches
    // nothing goes to the error stream and ends with 2.
    if (args is [] or ["--help" or "-h", ..])
    {
        Console.WriteLine(names);
        return 0;
    }
    Console.Error.WriteLine($"No section '{args[0]}'. {names}");
    return 2;
}
foreach (var type in wanted)
{
    Console.WriteLine();
    Console.WriteLine(type.Name);
    using var game = new Game();
    ((Section)Activator.CreateInstance(type)!).Run(game);
    foreach (var (error, _) in game.Errors)
        Console.WriteLine($"  FAILED {error.Message}");
}
return 0;

using Engine.Desktop;
using Orlith.TesterGUI;
using Torvik.App;

GameStart.Register();
var options = StartOptions.From(args);
if (!Registry.All.AllScenes.Contains(options.Scene))
{
    Console.Error.WriteLine($"No scene '{options.Scene}'. There are: {string.Join(", ", Registry.All.AllScenes)}");
    return 1;
}

return DesktopProgram.Run(
    new DesktopOptions { Title = "Torvik" }.With(args),
    game =>
    {
        if (options.IsDeveloper)
            TesterAccess.Open();
        GameStart.Open(game, options.Scene, options.Quality);
    }
);

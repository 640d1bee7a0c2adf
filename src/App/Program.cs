using Engine.Desktop;
using Kits;
using Orlith;
using Torvik.App;
using Torvik.Combat;
using Torvik.Content.Sounds;
using Velmora;

Registry.Use(typeof(IHittable).Assembly, typeof(SoundLibrary).Assembly);
ReflectionUtility.Register(typeof(DataSaveManager).Assembly);
ReflectionUtility.Register(typeof(IHittable).Assembly);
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
        var log = LogFile.Start(game.Log, Path.Combine(Application.Folders.Persistent, "log.txt"));
        game.Ended += log.Dispose;
        Canvases.Current.Icons = Icons.Set;
        SoundLibrary.Open();
        game.Start(options.Scene);
        Display.Current.Quality = options.Quality ?? Display.Current.Quality;
    }
);

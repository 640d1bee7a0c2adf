/*
 * Starts the game from the command line, with the ways out first: a wrong option, an answer to
 * print, an unknown scene and a link that was handed over all return before DesktopProgram.Run is
 * reached.
 */
using Device;
using Engine.Desktop;
using Orlith.TesterGUI;
using Torvik.App;
using Velmora;

StartOptions options;
try
{
    options = StartOptions.From(args);
}
catch (FormatException error)
{
    Console.Error.WriteLine(error.Message);
    return 2;
}
if (options.Answer is { } answer)
{
    Console.WriteLine(answer);
    return 0;
}

// The check below asks the registry for its scenes, so they have to be registered before it.
GameStart.Register();
if (!Registry.All.AllScenes.Contains(options.Scene))
{
    Console.Error.WriteLine($"No scene '{options.Scene}'. There are: {string.Join(", ", Registry.All.AllScenes)}");
    return 2;
}

var self = StartOptions.Self;
if (options.Link is { } link && DeepLinks.HandOver(link, ApplicationFolders.OfUser(self.Company, self.Product)))
    return 0;

return DesktopProgram.Run(
    options.Window,
    game =>
    {
        if (options.IsDeveloper)
            TesterAccess.Open();
        if (options.Scene != StartOptions.Splash)
        {
            RemoteConfig.Config = new RemoteConfigOfFile();
            // The remote values come with the first frame, and the scene may need them at once.
            game.Step();
        }
        GameStart.Open(game, options.Scene, options.Quality);
        if (options.Link != null)
            Handset.Current.Links.Open(options.Link);
    }
);

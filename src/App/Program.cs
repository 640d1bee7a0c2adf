using Device;
using Engine.Desktop;
using Orlith.TesterGUI;
using Torvik.App;
using Velmora;

GameStart.Register();
StartOptions options;
DesktopOptions window;
try
{
    options = StartOptions.From(args);
    window = new DesktopOptions { Title = "Torvik" }.With(args);
}
catch (FormatException error)
{
    Console.Error.WriteLine(error.Message);
    return 1;
}
if (!Registry.All.AllScenes.Contains(options.Scene))
{
    Console.Error.WriteLine($"No scene '{options.Scene}'. There are: {string.Join(", ", Registry.All.AllScenes)}");
    return 1;
}

var self = ApplicationIdentity.Of(typeof(StartOptions).Assembly);
if (options.Link is { } link && DeepLinks.HandOver(link, ApplicationFolders.OfUser(self.Company, self.Product)))
    return 0;

return DesktopProgram.Run(
    window,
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

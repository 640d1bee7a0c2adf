using Device;
using Engine.Desktop;
using Kits;
using Microsoft.CodeAnalysis.CSharp.Scripting;
using Microsoft.CodeAnalysis.Scripting;
using Torvik.App;
using Torvik.Multiplayer;

namespace Bench.Play;

/// <summary>
/// Runs the real game, which follows orders in C# and shows pictures of what happens: see bench/puppet. "Puppet folder"
/// plays with the progress in folder/game, reads orders from folder/order, and answers in folder/answer. With "--size
/// 1024x768" behind it, the window has another size.
/// </summary>
internal sealed class Puppet : Section
{
    private static readonly string[] Imports =
    [
        "System",
        "System.Linq",
        "System.Numerics",
        "Engine",
        "Torvik.Caves",
        "Torvik.Content",
        "Torvik.Content.Economy",
        "Torvik.Enemies",
        "Torvik.Hero",
        "Torvik.Multiplayer",
        "Torvik.Places",
        "Torvik.Town",
        "Torvik.Travel",
        "Torvik.Ui",
    ];

    public override void Run(Game game)
    {
        var folder = Path.GetFullPath(Environment.GetCommandLineArgs()[2]);
        GameStart.Register();
        ClipStudio.Shared.IsMute = true;
        // This thread has a game already.
        Task.Run(() => Live(folder)).Wait();
    }

    private static void Live(string folder)
    {
        using var game = new Game { LogErrors = false };
        Application.Folders = ApplicationFolders.Under(Path.Combine(folder, "game"));
        // The game runs fast, so its day must pass in the same way for the time server.
        game.Clock.Utc = DateTimeOffset.UtcNow;
        Handset.Current.TimeServer.Clock = () => game.Clock.GetUtcNow().UtcDateTime;
        using var log = TextWriter.Synchronized(File.AppendText(Path.Combine(folder, "log")));
        game.Log.Written += line =>
        {
            log.WriteLine($"{DateTime.Now:HH:mm:ss} {line.Severity} {line.Text} {line.Trace}".TrimEnd());
            log.Flush();
        };
        Canvases.Current.Icons = Icons.Set;
        using var window = new DesktopHost(
            game,
            new DesktopOptions { FixedFrame = PuppetStrings.Frame }.With(Environment.GetCommandLineArgs())
        );
        window.Add(new WorldRenderer());
        window.Add(new CanvasLayer());
        window.Add(new OverlayLayer());
        Display.Current.Quality = Quality.Low;
        game.Start("Splash Screen");
        Obey(game, new PuppetStrings(game, window, folder), folder);
        game.Quit();
    }

    private static void Obey(Game game, PuppetStrings strings, string folder)
    {
        var (order, answer) = (Path.Combine(folder, "order"), Path.Combine(folder, "answer"));
        var options = ScriptOptions
            .Default.AddImports(Imports)
            .AddReferences(
                AppDomain.CurrentDomain.GetAssemblies().Where(static one => !one.IsDynamic && one.Location.Length > 0)
            );
        // The next order knows everything that an earlier one has declared.
        var said = CSharpScript.Create("", options, typeof(PuppetStrings)).RunAsync(strings).Result;
        while (Display.Current.ExitCode is null)
        {
            if (!File.Exists(order))
            {
                // Between orders the game stands still, except in a match, because the others don't wait.
                if (MultiplayerGame.Instance is not null)
                    game.Step(PuppetStrings.Frame);
                Thread.Sleep(5);
                continue;
            }
            var text = File.ReadAllText(order);
            File.Delete(order);
            string reply;
            try
            {
                said = said.ContinueWithAsync(text, options).Result;
                reply = said.ReturnValue?.ToString() ?? strings.State();
            }
            catch (Exception error)
            {
                reply = $"ERROR {(error as AggregateException)?.InnerException ?? error}";
            }
            File.WriteAllText(answer + ".new", reply + "\n");
            File.Move(answer + ".new", answer, overwrite: true);
        }
    }
}

using Device;
using Engine.Desktop;
using Kits;
using Microsoft.CodeAnalysis.CSharp.Scripting;
using Microsoft.CodeAnalysis.Scripting;
using Torvik.App;
using Torvik.Multiplayer;

namespace Bench.Play;

/// <summary>
/// The real game, which does what one says in C# and shows what it looks like: see bench/puppet. "Puppet folder" plays with the
/// progress in folder/game, takes what is said from folder/order, and answers in folder/answer.
/// "--size 1024x768" behind it is another window.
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
        // What is played fast is a long day, for the server that tells the time too.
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
        // What one order declares the next one knows.
        var said = CSharpScript.Create("", options, typeof(PuppetStrings)).RunAsync(strings).Result;
        while (Display.Current.ExitCode is null)
        {
            if (!File.Exists(order))
            {
                // Only others don't wait for the next order.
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

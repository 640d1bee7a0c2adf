using Kits;
using Torvik.App;
using Torvik.Content.Floors;
using Torvik.Content.Guidance.Tests;
using Torvik.Content.Journey.Tests;
using Torvik.Content.Town;

namespace Bench.Play;

/// <summary>
/// Measures when an average player opens the sixth floor, without purchases and with each kind of them. No kind may
/// carry the game alone. "Purchases boosts" plays only that kind.
/// </summary>
internal sealed class Purchases : Section
{
    private const float LongestWay = 2 * 60 * 60;

    public override void Run(Game game)
    {
        GameStart.Register();
        ClipStudio.Shared.IsMute = true;
        var wanted = Environment.GetCommandLineArgs().ElementAtOrDefault(2);
        foreach (var wish in wanted is null ? ["", .. Customer.Wishes] : (string[])[wanted])
            // This thread has a game already.
            Task.Run(() => Play(wish)).Wait();
    }

    private static void Play(string wish)
    {
        var folder = Directory.CreateTempSubdirectory("purchases-");
        try
        {
            using var game = new Game { LogErrors = false, Random = new Random(1) };
            Application.Folders = ApplicationFolders.Under(folder.FullName);
            game.Scenes.Load(MainScene.Key);
            var start = Time.Now;
            var isThere = new Newcomer(game, wish: wish).Reaches(
                static () => CaveList.BoilerFloor.IsUnlocked,
                LongestWay
            );
            var time = TimeSpan.FromSeconds(Time.Now - start);
            Print(wish.Length > 0 ? wish : "nothing", isThere ? $"{time:h\\:mm\\:ss}" : "never");
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }
}

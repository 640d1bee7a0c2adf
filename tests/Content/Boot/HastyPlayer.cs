using System.Diagnostics;
using Torvik.Caves;
using Torvik.Content.Economy;
using Torvik.Content.Mining;
using Torvik.Content.Town;
using Torvik.Hero;
using Torvik.Mining;
using Torvik.Town;

namespace Torvik.Content.Boot.Tests;

/// <summary>
/// The whole game in a second process, with a player who digs, sells and buys without a pause until it is killed.
/// </summary>
internal static class HastyPlayer
{
    public const int OrePerSale = 30;

    private static readonly RockSettings Ore = OreSettings.Pennystone;

    /// <param name="Sold">All ore that was ever paid for, whatever became of the coins.</param>
    /// <param name="Carried">The ore in the backpack.</param>
    public readonly record struct Wealth(int Sold, int Carried, int PickaxeLevel)
    {
        public static Wealth Now
        {
            get
            {
                var pickaxe = Upgrades.Pickaxe;
                var coins = Currencies.Coins.Value;
                for (var level = 1; level < pickaxe.Level; level++)
                    coins += pickaxe.PriceValues.GetValue(level);
                return new(coins / Ore.Price, PlayerFacade.Instance!.Backpack.Count, pickaxe.Level);
            }
        }
    }

    /// <param name="milliseconds">How long it plays, from the moment on that the player can begin.</param>
    /// <returns>What the player knew to be done.</returns>
    public static Wealth PlayUntilKilled(string folder, int milliseconds)
    {
        var start = new ProcessStartInfo(Environment.ProcessPath!)
        {
            ArgumentList = { "exec", typeof(HastyPlayer).Assembly.Location, folder },
            RedirectStandardOutput = true,
        };
        using var process = Process.Start(start)!;
        var first = process.StandardOutput.ReadLine();
        Thread.Sleep(milliseconds);
        process.Kill();
        var lines = process.StandardOutput.ReadToEnd().Split('\n');
        process.WaitForExit();
        // After the last line end there may be half a line.
        var numbers = (lines.Length > 1 ? lines[^2] : first!).Split(' ').Select(int.Parse).ToArray();
        return new Wealth(numbers[0], numbers[1], numbers[2]);
    }

    public static void Enter(Game game)
    {
        game.Scenes.Load(MainScene.Key);
        Assert.True(game.RunUntil(() => PlayerFacade.Instance is not null && !CaveLoader.IsLoading));
        game.RunFor(0.5f);
    }

    private static void Main(string[] arguments)
    {
        using var game = new Game { LogErrors = false };
        Application.Folders = ApplicationFolders.Under(arguments[0]);
        Enter(game);
        var shop = game.Scenes.Find<ShopController>()!;
        while (true)
        {
            Tell();
            Dig(game);
            game.RunFor(0.1f);
            shop.NormalSell(default);
            Tell();
            Upgrades.Pickaxe.BuyLevel();
        }
    }

    private static void Tell()
    {
        var (sold, carried, level) = Wealth.Now;
        Console.WriteLine($"{sold} {carried} {level}");
    }

    private static void Dig(Game game)
    {
        var factory = game.Scenes.Find<OreFactory>()!;
        for (var count = 0; count < OrePerSale; count++)
        {
            var piece = factory.CreateBySetting(Ore);
            piece.Price = Ore.Price;
            PlayerFacade.Instance!.Backpack.AddItemToInventory(piece);
        }
    }
}

/*
 * Starts the game with a remote configuration that gives the same answer to all known numbers and
 * another one to all known tables. A simulated newcomer must then earn coins within five minutes,
 * and the last upgrade of each item must still cost dust. SameForAll stands between the game and
 * the configuration in both tests.
 */
using System.Globalization;
using Orlith.Firebase;
using Torvik.Content.Economy;
using Torvik.Content.Guidance.Tests;
using Torvik.Content.Town;
using Torvik.Items;
using Velmora;

namespace Torvik.Content.Boot.Tests;

/// <summary>Whatever is typed into the remote configuration, the game starts, and a player who digs is paid.</summary>
public sealed class AbsurdValueTests
{
    [Theory]
    [InlineData("-1000", "-1000")]
    [InlineData("0", "0")]
    [InlineData("2147483647", "2147483647")]
    [InlineData(" ", "")]
    public void TheGameCanBePlayedWithAnyNumbers(string number, string entries)
    {
        using var game = new TestGame();
        // With two dollar signs, single braces are plain JSON. The entries "0" give {"value":[0]},
        // and empty entries give an empty table.
        RemoteConfig.Config = new SameForAll(number, $$"""{"value":[{{entries}}]}""");
        game.Game.Scenes.Load(MainScene.Key);
        var newcomer = new Newcomer(game.Game);

        Assert.True(newcomer.Reaches(static () => Currencies.Coins.Value > 0, seconds: 5 * 60), newcomer.ToString());
        // The season is counted from this moment on.
        LevelNodes.Main.AddExp(1);
        game.RunFor(2);
    }

    [Fact]
    public void NoNumberMakesTheLevelsOfGearGiveDust()
    {
        using var game = new TestGame();
        // This number fits into an int, but three times as much doesn't, so a cost added up in
        // plain ints could turn negative.
        RemoteConfig.Config = new SameForAll("1000000000", "");

        foreach (var item in InventoryItemsCollection.Instance.List)
            Assert.True(item.Upgrades.GetDustCostToLevel(item.Upgrades.MaxLevel) > 0, item.Id);
    }

    /// <summary>Gives one text for every number and another one for every table.</summary>
    private sealed class SameForAll(string number, string table) : IRemoteConfig
    {
        public event Action? FetchSuccess
        {
            add { }
            remove { }
        }

        public bool IsReady => true;

        public string GetValueForKey(string key)
        {
            // The form of the known default decides the answer: "5" is replaced by the number, a
            // text that begins with {"value" by the table. Other texts and unknown keys give an
            // empty text.
            var usual = KnownRemoteValues.All.TryGetValue(key, out var known) ? known.Default : "";
            return usual.StartsWith("{\"value\"", StringComparison.Ordinal) ? table
                : double.TryParse(usual, CultureInfo.InvariantCulture, out _) ? number
                : "";
        }
    }
}

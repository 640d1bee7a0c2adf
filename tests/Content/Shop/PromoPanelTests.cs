using Torvik.Content.Hero;
using Torvik.Content.PlaceKit;
using Torvik.Hero;
using Torvik.Monetization;
using Torvik.Shop;
using Torvik.Town;
using Torvik.Ui;
using Velmora;

namespace Torvik.Content.Shop.Tests;

public sealed class PromoPanelTests
{
    [Theory]
    [InlineData(false, "xx.x..")]
    [InlineData(true, "x.....")]
    public void ANoteComesOnTheFirstDaysUntilItWasFollowed(bool follows, string expected)
    {
        Dictionary<string, byte[]> disk = [];
        var seen = "";
        for (var day = 0; day < expected.Length; day++)
        {
            seen += Start(ref disk, day, follows) ? 'x' : '.';
            Assert.False(seen[^1] == 'x' && Start(ref disk, day, follows), "Not today means today.");
        }
        Assert.Equal(expected, seen);
    }

    [Fact]
    public void NobodyIsGreetedRightAfterAWindowOrOnTheWayFromMatchToMatch()
    {
        using var game = new TestGame();
        var (panel, window) = Place(game, out _);
        game.RunFor(8);
        ScreenStates.Inventory.ChangeAndRegister();
        game.RunFor(1);
        UiAnimStateMachine.SetPreviousState();
        game.RunFor(9);
        Assert.False(window.Active);

        panel.GameObject.Destroy();
        (_, window) = Place(game, out _);
        game.RunFor(20);
        Assert.False(window.Active);
    }

    [Fact]
    public void NobodyIsInterrupted()
    {
        using var game = new TestGame();
        var (_, window) = Place(game, out _);
        var sign = game.Add(Signs.Board("sign_gum"));
        game.RunFor(9);
        sign.GetInChildren<SpeechBubble>(inactive: true)!.Show("sign_gum");
        game.RunFor(3);
        Assert.False(window.Active);

        var player = game.Add(Players.Player()).Need<PlayerFacade>();
        player.IsInTown = true;
        player.Films.Lock(this);
        game.RunFor(8);
        Assert.False(window.Active);

        player.Films.Unlock(this);
        game.WaitFor(() => window.Active, limit: 3);
    }

    private static bool Start(ref Dictionary<string, byte[]> disk, int day, bool follows)
    {
        using var game = new TestGame();
        StoreGame.Restore(disk);
        game.Game.Clock.Utc += TimeSpan.FromDays(day);
        var (_, window) = Place(game, out var page);
        game.RunFor(9.5f);
        Assert.False(window.Active);
        game.RunFor(1);
        var isSeen = window.Active;
        if (isSeen)
            page.Wish(follows);
        Assert.False(window.Active);
        Preferences.Save();
        disk = StoreGame.Disk();
        return isSeen;
    }

    private static (PromoPanel Panel, GameObject Window) Place(TestGame game, out Page<PromoNote, bool> page)
    {
        RemoteConfig.Config = new EditorRemoteConfig { ["INTERSTITIAL_FIRST_SESSION"] = "true" };
        AdsConfig.Instance.ShowAdConditions = [];
        ScreenStates.Gameplay.ChangeAndRegister();
        var window = new GameObject("Window", active: false);
        page = new Page<PromoNote, bool>();
        var panel = new PromoPanel
        {
            Notes = [new("promo_gift", ShopSection.Today)],
            Page = page,
            Window = window,
            GameplayState = ScreenStates.Gameplay,
        };
        return (game.Add(panel), window);
    }
}

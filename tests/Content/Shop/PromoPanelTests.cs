using Torvik.Monetization;
using Torvik.Shop;
using Torvik.Ui;
using Velmora;

namespace Torvik.Content.Shop.Tests;

public sealed class PromoPanelTests
{
    [Theory]
    [InlineData(false, "xx.x..")]
    [InlineData(true, "x.....")]
    public void ANoteComesAtTheFirstStartsUntilItWasFollowed(bool follows, string expected)
    {
        using var game = new TestGame();
        RemoteConfig.Config = new OneValue("INTERSTITIAL_FIRST_SESSION", "true");
        AdsConfig.Instance.ShowAdConditions = [];
        ScreenStates.Gameplay.ChangeAndRegister();

        var seen = "";
        for (var start = 0; start < expected.Length; start++)
            seen += Start(game, follows) ? 'x' : '.';
        Assert.Equal(expected, seen);
    }

    private static bool Start(TestGame game, bool follows)
    {
        var (page, window) = (new Page<PromoNote, bool>(), new GameObject("Window", active: false));
        var panel = new PromoPanel
        {
            Notes = [new("promo_gift", ShopSection.Today)],
            Page = page,
            Window = window,
            GameplayState = ScreenStates.Gameplay,
        };
        game.Add(panel);
        game.RunFor(1.5f);
        Assert.False(window.Active);
        game.RunFor(1);
        var isSeen = window.Active;
        if (isSeen)
            page.Wish(follows);
        Assert.False(window.Active);
        panel.GameObject.Destroy();
        game.Step();
        return isSeen;
    }
}

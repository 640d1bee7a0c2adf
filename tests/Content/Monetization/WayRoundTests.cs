using Torvik.Content.Guidance.Tests;
using Torvik.Monetization;
using Torvik.Shop;
using Torvik.Ui;
using Velmora;

namespace Torvik.Content.Monetization.Tests;

public sealed class WayRoundTests
{
    /// <summary>From the decision on nothing of the game can be pressed, but the announcement lies over what sees to that.</summary>
    [Fact]
    public void TheWayRoundAnAdvertisementCanBePressedWhileItIsAnnounced()
    {
        using var game = new TestGame();
        RemoteConfig.Config = new EditorRemoteConfig { ["INTERSTITIAL_FIRST_SESSION"] = "true" };
        game.BeginFirstDay();
        var policy = AdsConfig.Instance;
        (policy.ShowAdConditions, policy.AdsSDK) = ([], new Cinema());
        policy.InterstitialPacing = new InterstitialPacing(secondsBetween: 0);

        policy.ShowInterstitial("back_to_town", delay: 5, showTeaser: true);
        policy.ShowInterstitial("back_to_town", delay: 5, showTeaser: true);
        game.RunFor(1);
        Press(game, policy.InterstitialTeaserWindow!.GetWindow<AdTeaserWindow>()!.CloseButton.Rect.Middle);
        Assert.True(SpecialOfferView.Instance!.Window.Active);

        // Whoever opens something else has refused it, and the announcement goes on.
        Content.Shop.SpecialOffers.Crate.Open();
        game.RunFor(7);
        Assert.True(((Cinema)policy.AdsSDK).IsShowing);
    }

    private static void Press(TestGame game, Vector2 place)
    {
        InputState.Current.MoveMouse(place);
        game.Step();
        InputState.Current.Press(MouseButton.Left);
        game.Step();
        InputState.Current.Release(MouseButton.Left);
        game.RunFor(0.1f);
    }
}

using Torvik.Content.Guidance.Tests;
using Torvik.Content.Shop.Tests;
using Torvik.Monetization;
using Torvik.Shop;
using Torvik.Ui;
using Velmora;

namespace Torvik.Content.Monetization.Tests;

public sealed class WayRoundTests
{
    /// <summary>
    /// As soon as an advertisement is due, a cover keeps the player from pressing anything in the game. The
    /// announcement lies above this cover.
    /// </summary>
    [Fact]
    public void TheWayRoundAnAdvertisementCanBePressedWhileItIsAnnounced()
    {
        using var game = new TestGame();
        StoreGame.Start(game);
        var (policy, cinema) = Announce(game, delay: 5);
        game.RunFor(1);
        Press(game, policy.InterstitialTeaserWindow!.GetWindow<AdTeaserWindow>()!.CloseButton.Rect.Middle);
        Assert.True(SpecialOfferView.Instance!.Window.Active);

        // A player who opens something else has refused the offer, and the announcement goes on.
        Content.Shop.SpecialOffers.Crate.Open();
        game.RunFor(7);
        Assert.True(cinema.IsShowing);
    }

    [Theory]
    [InlineData(Key.Escape)]
    [InlineData(Key.Enter)]
    public void APlayerWhoHammersAKeyGetsPastTheAnnouncement(Key key)
    {
        using var game = new TestGame();
        var (_, cinema) = Announce(game, delay: 1);
        for (var i = 0; i < 20 && !cinema.IsShowing; i++)
        {
            InputState.Current.Press(key);
            game.RunFor(.1f);
            InputState.Current.Release(key);
            game.RunFor(.4f);
        }
        Assert.True(cinema.IsShowing);
    }

    private static (AdsConfig Policy, Cinema Cinema) Announce(TestGame game, float delay)
    {
        RemoteConfig.Config = new EditorRemoteConfig { ["INTERSTITIAL_FIRST_SESSION"] = "true" };
        game.BeginFirstDay();
        var (policy, cinema) = (AdsConfig.Instance, new Cinema());
        (policy.ShowAdConditions, policy.InterruptConditions, policy.AdsSDK) = ([], [], cinema);
        policy.InterstitialPacing = new InterstitialPacing(secondsBetween: 0);
        // Only every second request brings an advertisement.
        policy.ShowInterstitial("back_to_town", delay, showTeaser: true);
        policy.ShowInterstitial("back_to_town", delay, showTeaser: true);
        return (policy, cinema);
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

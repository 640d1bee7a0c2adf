/*
 * Runs a PromoPanel in a small test game and checks when it opens its window and when it has to
 * keep quiet. Place clears the advertisement conditions, enters the gameplay screen and adds the
 * panel with a hidden window, so an active window means that the panel has shown its note. Start
 * wraps this into one run of the program and hands the saved data on through the disk, which is
 * how a test covers several starts. The test of the returning offer adds a SpecialOfferManager and
 * counts how often its crate is closed between advertisements.
 */
using Torvik.Content.Hero;
using Torvik.Content.PlaceKit;
using Torvik.Content.Town;
using Torvik.Dialogues;
using Torvik.Hero;
using Torvik.Monetization;
using Torvik.Shop;
using Torvik.Shop.Purchases;
using Torvik.Town;
using Torvik.Ui;
using Velmora;

namespace Torvik.Content.Shop.Tests;

public sealed class PromoPanelTests
{
    /// <summary>
    /// Each character is one start, with x for a note that was seen. If it is not followed, it
    /// comes at the first, second and fourth of six starts; if it is followed, it stays away for
    /// the other five.
    /// </summary>
    [Theory]
    [InlineData(false, "xx.x..")]
    [InlineData(true, "x.....")]
    public void ANoteComesAtTheFirstStartsUntilItWasFollowed(bool follows, string expected)
    {
        Dictionary<string, byte[]> disk = [];
        var seen = "";
        for (var start = 0; start < expected.Length; start++)
            seen += Start(ref disk, follows) ? 'x' : '.';
        Assert.Equal(expected, seen);
    }

    /// <summary>
    /// With 4, the offer returns after four more advertisements. With 0 it still takes one, hence
    /// the Math.Max below.
    /// </summary>
    [Theory]
    [InlineData(4)]
    [InlineData(0)]
    public void AnOfferThatRunsComesAgainWheneverSomeAdvertisementsWereSeen(int count)
    {
        using var game = new TestGame();
        StoreGame.Start(game);
        var (crate, seen) = (SpecialOffers.Crate, 0);
        crate.InterstitialsCountToShowOffer.Value = count;
        crate.Closed += () => seen++;
        SpecialOffers.CrateIsGone.Use();
        game.Add(new SpecialOfferManager { Bundles = [crate], Others = [] });
        Place(game, out _);
        AdsConfig.Instance.AdsSDK = new EditorAdsWrapper();
        AdsConfig.Instance.ForceShowInterstitial("test");
        game.RunFor(30);
        Assert.Equal(1, seen);

        // An advertisement that was called off must not count. If it did, the offer would return
        // one advertisement early, and the check before one of the next films would find seen one
        // too high.
        CallOneOff(game);
        for (var time = 2; time < 4; time++)
        {
            for (var films = 0; films < Math.Max(1, count); films++)
            {
                game.RunFor(30);
                Assert.Equal(time - 1, seen);
                AdsConfig.Instance.ForceShowInterstitial("test");
                game.RunFor(6);
            }
            game.RunFor(30);
            Assert.Equal(time, seen);
        }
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
        // The 8 before the visit and the 9 after it add up to more than the 10.5 within which
        // Start sees the note, so the visit to another screen must have begun the wait anew.
        game.RunFor(9);
        Assert.False(window.Active);

        // A second panel in the same run of the program stays quiet, even for about twice the
        // usual wait.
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

        var host = game.Add(Townsfolk.Pomfrey()).Need<Townsperson>();
        host.Transform.Position = new(50, 0, 0);
        // The celebration begins before the films are unlocked, so there is no moment at which
        // nothing holds the note back.
        host.Celebrate(isLast: true);
        player.Films.Unlock(this);
        game.RunFor(8);
        Assert.False(window.Active);

        host.StopCelebrating();
        // These interruptions merely postpone the note: it follows within 3, not after another
        // full wait.
        game.WaitFor(() => window.Active, limit: 3);
    }

    /// <summary>Announces an advertisement that is stopped before it is shown.</summary>
    private static void CallOneOff(TestGame game)
    {
        var policy = AdsConfig.Instance;
        policy.InterstitialPacing = new InterstitialPacing(secondsBetween: 0);
        for (var tries = 0; policy.InterstitialState == InterstitialShowState.Hidden && tries < 2; tries++)
            policy.ShowInterstitial("back_to_town", delay: 1);
        Assert.Equal(InterstitialShowState.WillShow, policy.InterstitialState);
        // The condition changes while the advertisement is still waiting. The run of 2 outlasts
        // its delay of 1, and the empty list afterwards lets later advertisements through again.
        policy.ShowAdConditions = [new IsAnyIAPBought()];
        game.RunFor(2);
        policy.ShowAdConditions = [];
    }

    private static bool Start(ref Dictionary<string, byte[]> disk, bool follows)
    {
        using var game = new TestGame();
        StoreGame.Restore(disk);
        var (_, window) = Place(game, out var page);
        // The two runs enclose the moment at which the note appears: not yet at 9.5, but by 10.5.
        game.RunFor(9.5f);
        Assert.False(window.Active);
        game.RunFor(1);
        var isSeen = window.Active;
        if (isSeen)
            page.Wish(follows);
        Assert.False(window.Active);
        // Saving comes before the disk is read, so that the next start knows about this one and
        // its answer.
        Preferences.Save();
        disk = StoreGame.Disk();
        return isSeen;
    }

    private static (PromoPanel Panel, GameObject Window) Place(TestGame game, out Page<PromoNote, bool> page)
    {
        RemoteConfig.Config = new EditorRemoteConfig { ["INTERSTITIAL_FIRST_SESSION"] = "true" };
        AdsConfig.Instance.ShowAdConditions = AdsConfig.Instance.InterruptConditions = [];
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

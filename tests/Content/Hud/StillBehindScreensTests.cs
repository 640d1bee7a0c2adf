/*
 * Checks what stands still and what goes on while something holds the player. In a cave most
 * screens bring Time.Scale to 0; in town the world goes on, and a boost must wait by other means.
 * The tests start the first day, open a screen, let time pass with RunFor, which still returns
 * when the scale is 0, and compare the scale, the time left or the player's lock.
 */
using Torvik.Content.Economy;
using Torvik.Content.Guidance.Tests;
using Torvik.Content.Hero.Tests;
using Torvik.Content.Shop;
using Torvik.Hero;
using Torvik.Items;
using Torvik.Monetization;
using Torvik.Shop;
using Torvik.Travel;
using Torvik.Turbo;
using Torvik.Ui;

namespace Torvik.Content.Hud.Tests;

public sealed class StillBehindScreensTests
{
    /// <summary>An enemy may be on its way to a player who reads, and a trap may lie under him.</summary>
    [Fact]
    public void InACaveTheWorldWaitsBehindWhateverHoldsThePlayer()
    {
        using var game = new TestGame();
        game.BeginFirstDay();
        var reveal = game.Game.Scenes.Find<RewardReveal>()!;
        var teaser = AdsConfig.Instance.InterstitialTeaserWindow!;
        // Long enough that the countdown can't end by itself while the test looks at it.
        AdTeaserWindow.TotalTime = 60;
        (string Name, Action Open, Action Close)[] screens =
        [
            .. new[]
            {
                ScreenStates.Inventory,
                ScreenStates.GemShop,
                ScreenStates.Skills,
                ScreenStates.Chores,
                ScreenStates.Pass,
                ScreenStates.Minimap,
            }.Select(state => (state.Name, (Action)state.ChangeAndRegister, (Action)PressBack)),
            ("question", Ask, static () => GenericPopup.Instance!.NoButton.Click()),
            (
                "offer",
                static () => SpecialOffers.Crate.Open(),
                () => SpecialOfferView.Instance!.Page.Wish(SpecialWish.Leave)
            ),
            ("countdown", teaser.Show, teaser.Hide),
            ("another window", () => game.Game.Focus(false), () => game.Game.Focus(true)),
            ("another window beside the one that is back", ComeBackBesideAnother, () => game.Game.Focus(true)),
            (
                "gift",
                () => reveal.Show(new RewardGiver.Chest("thank_you_box"), [new("gem", 200)]),
                () => game.WaitFor(Taken)
            ),
        ];

        // The screens are opened one after the other in the same game, so each has to leave a
        // running world and a free player for the next. The name stands in each pair to tell which
        // screen failed.
        foreach (var (name, open, close) in screens)
        {
            open();
            game.RunFor(1);
            Assert.Equal((name, 0), (name, Time.Scale));
            close();
            game.RunFor(1);
            Assert.Equal((name, 1), (name, Time.Scale));
            Assert.Equal((name, false), (name, PlayerFacade.Instance!.Control.IsLocked));
        }

        // The coins for a machine fly there meanwhile, and the player can walk away.
        ScreenStates.Bridge.ChangeAndRegister();
        game.RunFor(1);
        Assert.Equal(1, Time.Scale);

        // The game is paused and resumed but never gets its focus back. Resuming alone must not
        // set the world going.
        void ComeBackBesideAnother()
        {
            game.Game.Focus(false);
            game.Game.Pause(true);
            game.Game.Pause(false);
        }

        // No frame follows the release, as the RunFor after each close takes care of that.
        void PressBack()
        {
            InputState.Current.Press(Key.Escape);
            game.Step();
            InputState.Current.Release(Key.Escape);
        }

        // WaitFor asks this again and again, so the gift is tapped until it is gone, however many
        // taps it takes.
        bool Taken()
        {
            reveal.Tap();
            return !reveal.IsShown;
        }
    }

    /// <summary>He looks at a relic for up to nine seconds, and a whole frenzy takes three.</summary>
    [Fact]
    public void WhatMakesThePlayerStrongerForAWhileWaitsUntilHeHasSeenWhatHeIsShown()
    {
        using var game = new TestGame();
        game.BeginFirstDay();
        var player = PlayerFacade.Instance!;
        var place = player.Transform.Position;
        // With a million health the rock outlasts the mining that brings the player into his
        // frenzy.
        game.Add(TestRock.At(place.X, place.Z + 1.8f, health: 1_000_000));
        (Currencies.TurboEnergy.Value, Currencies.Gems.Value) = (1, Boosts.StrongTea.Price.Value);
        player.Turbo.Unlock();
        game.WaitFor(() => player.Turbo.CurrentState == PlayerTurboMode.State.Turbo, limit: 20);
        player.PowerUp.Activate(25);
        Assert.True(Boosts.StrongTea.TryBuyForCurrency());
        game.Step();
        // Taken only when the frenzy, the power-up and the tea are all running, as something that
        // hasn't begun would stand still anyway.
        var before = Left();

        player.Films.Lock(this);
        game.RunFor(9);

        // Each value is compared with itself nine seconds later. The tolerance forgives a few
        // frames, but not a clock that went on.
        Assert.All(before.Zip(Left()), static time => Assert.Equal(time.First, time.Second, tolerance: .1f));

        // The order must stay the same in both calls, because the values are paired by position.
        float[] Left() =>
            [player.Turbo.Percent, player.PowerUp.TimeLeft, (float)Boosts.StrongTea.TimeLeft.TotalSeconds];
    }

    /// <summary>In town the world goes on behind screens, and a player looks round in the shop for a while.</summary>
    [Fact]
    public void ABoostThatIsBoughtInTownBeginsWhenThePlayerHasLeftTheShop()
    {
        using var game = new TestGame();
        game.BeginFirstDay();
        TeleportTrigger.Instance!.StartTeleport();
        // The pattern also fails for a missing player, so the wait simply goes on until he is
        // there, in town and free.
        game.WaitFor(static () => PlayerFacade.Instance is { IsInTown: true, Control.IsLocked: false });
        game.RunFor(1);
        ScreenStates.GemShop.ChangeAndRegister();
        game.RunFor(1);
        // The scale is 1 although the player is held, so a boost can't rely on stopped time here.
        Assert.Equal((true, 1), (ButtonFocus.HoldsPlayer, Time.Scale));

        Currencies.Gems.Value = Boosts.StrongTea.Price.Value;
        Assert.True(Boosts.StrongTea.TryBuyForCurrency());
        game.RunFor(40);
        // After 40 seconds in the shop nothing of the tea may be used up.
        Assert.Equal(Boosts.StrongTea.Duration, Boosts.StrongTea.TimeLeft.TotalSeconds, tolerance: .1);

        ScreenStates.GemShop.ChangeToPreviousState();
        game.RunFor(10);
        // Ten seconds after leaving, about 170 are left of the full 180.
        Assert.InRange(Boosts.StrongTea.TimeLeft.TotalSeconds, 169, 171);
    }

    /// <summary>A film is announced as the player leaps. He would hang in the air until he had seen it.</summary>
    [Fact]
    public void APlayerWhoLeapsHomeArrivesBehindTheCountdownToAFilm()
    {
        using var game = new TestGame();
        game.BeginFirstDay();
        AdTeaserWindow.TotalTime = 60;

        TeleportTrigger.Instance!.StartTeleport();
        // Shown after the leap has begun, so the countdown meets a player who is already on his
        // way.
        AdsConfig.Instance.InterstitialTeaserWindow!.Show();

        // The countdown lasts 60 seconds and the limit is 2, so he can't have arrived by waiting
        // for its end.
        game.WaitFor(static () => PlayerFacade.Instance is { IsInTown: true, Control.IsLocked: false }, limit: 2);
    }

    [Fact]
    public void WhatIsShownOnScreensMovesWhileTheWorldWaits()
    {
        using var game = new TestGame();
        game.BeginFirstDay();
        var body = PlayerFacade.Instance!.Need<Animator>();
        ScreenStates.Inventory.ChangeAndRegister();
        game.RunFor(1);
        var chest = body.Pose[J.Chest];
        game.RunFor(.4f);
        // The pose changes within .4 seconds, so the figure on the inventory page still moves.
        Assert.NotEqual(chest, body.Pose[J.Chest]);

        TriumphView.Instance!.Show(new Triumph("helmet", "pudding_bowl", 2, 0, []), Rarity.Rare);
        game.WaitFor(IsConfettiThere, limit: 2);
        Assert.Equal(0, Time.Scale);
        // The confetti also has to die away while the scale is 0. On the world's clock it would
        // hang there for good.
        game.WaitFor(() => !IsConfettiThere(), limit: 3);

        bool IsConfettiThere() =>
            game.Game.Scenes.FindAll<ParticleGraphic>().Exists(static one => one.Need<ParticleSystem>().IsAlive);
    }

    /// <summary>
    /// The window has to be shown before its popup is filled.
    /// </summary>
    private static void Ask()
    {
        WindowsManager.Generic.GenericPopup.Show();
        GenericPopup.Instance!.Show(new PopupSettings("The door", "Somebody rings. Open?"));
    }
}

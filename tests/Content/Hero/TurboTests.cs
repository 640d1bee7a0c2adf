/*
 * Checks the burst that steady fighting or digging leads to, and the charges in
 * Currencies.TurboEnergy that pay for it. The first tests unlock Turbo, give the player something
 * that outlasts his blows and wait for the burst. The others cover the supply: bottles of 5
 * charges, the stands that bring them back by the game's clock, the film that brings one sooner
 * and the meter in the top bar. They set or read the shared currency directly.
 */
using Torvik.Collectables;
using Torvik.Combat.Forces;
using Torvik.Content.Combat.Tests;
using Torvik.Content.Economy;
using Torvik.Content.Guidance.Tests;
using Torvik.Content.Items.Tests;
using Torvik.Content.Shop.Tests;
using Torvik.Economy;
using Torvik.Hero;
using Torvik.Travel;
using Torvik.Turbo;
using Torvik.Ui;

namespace Torvik.Content.Hero.Tests;

public sealed class TurboTests
{
    [Fact]
    public void DiggingWithoutAPauseEndsInABurstThatCostsOneCharge()
    {
        using var game = new TestGame();
        var player = PlayerWalkTests.Place(game);
        // The huge health keeps the rock from breaking, which would interrupt the digging.
        game.Add(TestRock.At(0, 1.8f, health: 1_000_000));
        Currencies.TurboEnergy.Value = 3;

        // Charges are there and the player digs, but before Unlock none of it may count.
        game.RunFor(12);
        Assert.Equal(0, player.Turbo.Value);

        player.Turbo.Unlock();
        game.WaitFor(() => player.Turbo.CurrentState == PlayerTurboMode.State.Turbo, limit: 20);
        // A burst costs one charge, taken as it begins: 3 becomes 2.
        Assert.Equal(2, Currencies.TurboEnergy.Value);
        Assert.True(player.Animator.IsTurbo);

        game.RunFor(3.2f);
        Assert.False(player.Animator.IsTurbo);
    }

    [Theory]
    [InlineData("tin_shovel")]
    [InlineData("pea_cannon")]
    [InlineData("boomstapler")]
    public void BlowsOfEveryWeaponLeadToABurst(string weapon)
    {
        using var game = new TestGame();
        var player = Wardrobe.Place(game);
        player.Wear(game, weapon);
        // Stands at x = 2.8 with health to spare, so that each weapon can go on striking until the
        // burst comes.
        TargetDummy.Place(game, new(2.8f, 0, 0), health: 100_000);
        Currencies.TurboEnergy.Value = 1;
        player.Turbo.Unlock();

        game.WaitFor(() => player.Turbo.CurrentState == PlayerTurboMode.State.Turbo, limit: 20);
    }

    /// <summary>The frenzy goes on meanwhile.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void APlayerWhoFaintsOrReelsInAFrenzyDoesNotDigOn(bool faints)
    {
        using var game = new TestGame();
        var player = PlayerWalkTests.Place(game);
        game.Add(TestRock.At(0, 1.8f, health: 1_000_000));
        Currencies.TurboEnergy.Value = 1;
        player.Turbo.Unlock();
        game.WaitFor(() => player.Animator.IsTurbo, limit: 20);
        game.RunFor(.3f);
        // The layer has to be at full weight first; otherwise the 0 below would say nothing.
        Assert.Equal(1, player.Need<Animator>().GetWeight(PlayerAnimator.CombatLayer));

        // The stun lasts 2 seconds and is thus still on when the weight is read .3 seconds later.
        if (faints)
            player.Health.Kill();
        else
            StunUtility.Stun(player.GameObject, 2);
        game.RunFor(.3f);
        Assert.Equal(0, player.Need<Animator>().GetWeight(PlayerAnimator.CombatLayer));
    }

    /// <summary>
    /// A bottle adds 5 but fills up to 40 at most: 38 becomes 40, not 43. A stock already above
    /// that, such as 45, is left as it is.
    /// </summary>
    [Theory]
    [InlineData(0, 5)]
    [InlineData(38, 40)]
    [InlineData(45, 45)]
    public void ABottleFillsUpAndTakesNothingAway(int before, int after)
    {
        using var game = new TestGame();
        var player = PlayerWalkTests.Place(game);
        Currencies.TurboEnergy.Value = before;

        player.Turbo.AddEnergy(default);
        Assert.Equal(after, Currencies.TurboEnergy.Value);
    }

    /// <summary>
    /// The first bottle gives 5 charges, and a total of 10 means that a second one came. The pause
    /// lies between 590 and 610 seconds of clock time. A clock set back by a year must not keep the
    /// bottle away either.
    /// </summary>
    [Theory]
    [InlineData(1, 5)]
    [InlineData(590, 5)]
    [InlineData(610, 10)]
    [InlineData(-365 * 24 * 3600, 10)]
    public void ATakenBottleComesAgainInTimeWhateverTheClockSays(int seconds, int charges)
    {
        using var game = new TestGame();
        // The clock is set before the stand exists, so that the first bottle is taken at a known
        // time.
        game.Game.Clock.Utc = new DateTimeOffset(2030, 1, 1, 0, 0, 0, default);
        PlayerWalkTests.Place(game);
        game.Add(TurboBottles.TurboStand());
        game.WaitFor(() => Currencies.TurboEnergy.Value == 5, limit: 5);
        game.RunFor(1);

        game.Game.Clock.Utc = game.Game.Clock.Utc.AddSeconds(seconds);
        // Gives the stand time to notice the new clock and the player time to pick up the bottle.
        game.RunFor(4);
        Assert.Equal(charges, Currencies.TurboEnergy.Value);
    }

    [Fact]
    public void TheFirstBottleCountsAlsoForAPlayerWhoFaintsBesideIt()
    {
        using var game = new TestGame();
        game.BeginFirstDay();
        var player = PlayerFacade.Instance!;
        // The player is down before the bottle appears, so he can't walk to it; it is put right
        // where he lies.
        player.Health.Kill();
        game.RunFor(.5f);

        game.Add(TurboBottles.TurboBottle()).Transform.Position = player.Transform.Position;

        game.WaitFor(() => Currencies.TurboEnergy.Value == 5, limit: 5);
    }

    [Fact]
    public void AnArenaBeginsWithoutABottle()
    {
        using var game = new TestGame();
        PlayerWalkTests.Place(game);
        var pool = TurboBottles.TurboBottlePool;
        var sign = new GameObject("Sign") { new Label() };
        game.Add(
            new GameObject("Stand")
            {
                new CollectableDropper { CollectableAsset = pool, DropAsChild = true },
                new TurboModeSpawner
                {
                    CanvasHighlight = sign,
                    Text = sign.Need<Label>(),
                    IsInArena = true,
                },
            }
        );

        // An arena's stand holds its first bottle back for about three minutes: none after 170
        // seconds, one by 190. The stands in the tests above give theirs within 5.
        game.RunFor(170, 1);
        Assert.Equal(0, Currencies.TurboEnergy.Value);
        game.RunFor(20, 1);
        Assert.Equal(5, Currencies.TurboEnergy.Value);
    }

    [Fact]
    public void AFilmIsOfferedForAsLongAsThereIsRoomForABottle()
    {
        using var game = new TestGame();
        PlayerWalkTests.Place(game);
        var stand = game.Add(TurboBottles.TurboStand());
        var place = stand.Need<TurboModeSpawner>().Place!.GameObject;
        game.WaitFor(() => Currencies.TurboEnergy.Value == 5, limit: 5);
        game.WaitFor(() => place.Active, limit: 3);

        // 40 is the full stock, so the offer goes away. At 39 it returns, though a bottle would
        // add a single charge.
        Currencies.TurboEnergy.Value = 40;
        game.RunFor(1);
        Assert.False(place.Active);
        Currencies.TurboEnergy.Value = 39;
        game.RunFor(1);
        Assert.True(place.Active);
    }

    [Fact]
    public void AFilmBringsTheNextBottleAtOnce()
    {
        using var game = new TestGame();
        PlayerWalkTests.Place(game);
        game.Add(TurboBottles.TurboStand());
        game.WaitFor(() => Currencies.TurboEnergy.Value == 5, limit: 5);
        var (left, brings, price, button) = (new Label(), new Label(), new Label(), new Button());
        game.Add(
            new GameObject("Canvas")
            {
                new Canvas(),
                new GameObject("Panel")
                {
                    left,
                    new UiAnimScalable(),
                    new TurboModeAdPanel { TimeLeft = left },
                },
                new GameObject("Gain") { brings, new TurboModeAddValueText() },
                new GameObject("Watch")
                {
                    new CanvasGroup(),
                    price,
                    button,
                    new TurboModeAdButton { VideoConfig = new Film(), Label = price },
                },
            }
        );
        game.RunFor(2);
        // The panel shows what a film brings, and some time must still be left on the wait for the
        // next bottle.
        Assert.Equal(("+5", false), (brings.Text, left.Text.Length == 0));

        button.Click();
        game.RunFor(2);
        // The clock wasn't put forward here, so the second 5 charges come from the click and not
        // from the end of the wait.
        Assert.Equal(10, Currencies.TurboEnergy.Value);
    }

    /// <summary>In town the charges are shown as a card: nobody would see them fly to a meter that is hidden.</summary>
    [Fact]
    public void ChargesFlyToTheMeterOnlyWhereItIsSeen()
    {
        using var game = new TestGame();
        game.BeginFirstDay();
        PlayerFacade.Instance!.Turbo.Unlock();
        game.RunFor(.2f);
        Assert.True(TopBarView.TryGetCurrencyLabel(Currencies.TurboEnergy, out _));

        TeleportTrigger.Instance!.StartTeleport();
        // Reads the instance afresh on each check, since it may be missing or replaced during the
        // journey, and waits until the player is free so that the arrival is over.
        game.WaitFor(static () => PlayerFacade.Instance is { IsInTown: true, Control.IsLocked: false });
        game.RunFor(.2f);
        Assert.False(TopBarView.TryGetCurrencyLabel(Currencies.TurboEnergy, out _));
    }
}

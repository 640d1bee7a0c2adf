/*
 * Plays visits to the Vault on whole cave floors: paying with an egg, meeting the wheel, leaving,
 * fainting, and losing the program midway. A test comes in either by warping the player to a door
 * and waiting, or at once through LetIn, whose second argument is a place outside. The wheel is in
 * the scene only during a visit, so finding it or not tells whether the player is in. For the end
 * of the program, the cave is destroyed and built again within the same game, so that eggs and
 * saved values outlive it; vaults found before that must be looked up anew.
 */
using Torvik.Bosses;
using Torvik.Collectables;
using Torvik.Content.Economy;
using Torvik.Content.Floors;
using Torvik.Enemies.Zones;
using Torvik.Items;
using Torvik.Luck;
using Torvik.Machines;
using Torvik.Places;
using Torvik.StandingStill;
using Torvik.Travel;
using Torvik.Ui;
using Velmora;
using static Torvik.Content.Machines.Tests.MachineFloor;

namespace Torvik.Content.Machines.Tests;

/// <summary>Tests the Vault, which costs an egg and has a wheel, and the way there and out.</summary>
public sealed class VaultTests
{
    /// <summary>
    /// These are builders and not built caves, so each run of a theory gets a cave of its own.
    /// </summary>
    public static TheoryData<Template> FloorsWithVault =>
        new(DrainsFloor.DrainsCave, CountingHouseFloor.CountingHouseCave);

    [Theory]
    [MemberData(nameof(FloorsWithVault))]
    public void TheVaultTakesAnEggForEachVisit(Template cave)
    {
        using var game = Enter(cave);
        var vault = game.Game.Scenes.FindAll<Vault>().Single();
        var eggs = vault.Key;

        Player.Warp(vault.Outside.Position);
        game.RunFor(1.5f);
        Player.Warp(vault.Door.Transform.Position);
        // Without an egg, even three seconds at the door must neither open the vault nor bring the
        // count below 0.
        game.RunFor(3);
        Assert.Equal(0, eggs.Value);
        Assert.Null(game.Game.Scenes.Find<WheelOfFortune>());

        // With two eggs, the one that is left shows that a visit costs exactly one.
        eggs.Add(2);
        // He leaves the door first, so that he arrives at it anew with the eggs.
        Player.Warp(vault.Outside.Position);
        game.RunFor(1);
        Player.Warp(vault.Door.Transform.Position);
        game.WaitFor(() => game.Game.Scenes.Find<WheelOfFortune>() is not null, limit: 6);
        Assert.Equal(1, eggs.Value);
        game.RunFor(2);
        Assert.True(Player.CharacterController.IsGrounded);
        Assert.False(Player.Control.IsLocked);

        Player.Warp(vault.Exit.Transform.Position);
        game.WaitFor(() => game.Game.Scenes.Find<WheelOfFortune>() is null, limit: 4);
        Assert.InRange(Vector3.Distance(Player.Transform.Position, vault.Outside.Position), 0, 1);

        // A player who went home from inside comes back from town like this.
        Player.Warp(vault.Inside.Position);
        // The visit is over, so a player who turns up inside must be put back in front of the
        // vault.
        game.RunFor(.2f);
        Assert.InRange(Vector3.Distance(Player.Transform.Position, vault.Outside.Position), 0, 1);
    }

    [Theory]
    [MemberData(nameof(FloorsWithVault))]
    public void InTheVaultTheLightLeadsToTheWheelAndThenOut(Template cave)
    {
        using var game = Enter(cave);
        var vault = game.Game.Scenes.FindAll<Vault>().Single();
        vault.Key.Add(1);
        vault.LetIn(Player, vault.Outside);
        game.RunFor(.5f);
        var wheel = game.Game.Scenes.Find<WheelOfFortune>()!;
        Assert.True(LeadsTo(wheel.GetInChildren<UiTrigger>()!));

        // The wish goes straight to the wheel's page, which is found even while inactive, so the
        // test need not open it. On this first visit no gems lie about, so the light can turn to
        // the exit at once.
        wheel.GetInChildren<Page<WheelPage, WheelWish>>(inactive: true)!.Wish(new WheelWish.Pull());
        Assert.True(LeadsTo(vault.Exit));

        game.Add(WayHome.ButtonHome());
        BackToTownArrowHintInBonusCave.Instance!.Show();
        Assert.True(BackToTownArrowHintInBonusCave.Instance.Arrow.Active);

        Player.Warp(vault.Outside.Position);
        game.RunFor(.5f);
        Assert.False(LeadsTo(vault.Exit));
    }

    [Fact]
    public void TheLightLeadsNobodyOutOfTheVaultWhileGemsLieThere()
    {
        using var game = Enter(DrainsFloor.DrainsCave);
        var vault = game.Game.Scenes.FindAll<Vault>().Single();
        // The second visit is the one with gems, five of them. Warping outside at the start of
        // each round ends the visit before, so that LetIn begins a new one.
        for (var visit = 0; visit < 2; visit++)
        {
            Player.Warp(vault.Outside.Position);
            game.RunFor(.5f);
            vault.Key.Add(1);
            vault.LetIn(Player, vault.Outside);
        }
        game.RunFor(1.5f);
        game.Game.Scenes.Find<Page<WheelPage, WheelWish>>(inactive: true)!.Wish(new WheelWish.Pull());

        // The wheel has been pulled, but the gems still lie there. Only when the last one is
        // collected may the light show the way out.
        Assert.False(LeadsTo(vault.Exit));
        foreach (var gem in vault.GetAllInChildren<CurrencyCollectable>())
            gem.OnCollected(0);
        Assert.True(LeadsTo(vault.Exit));
    }

    [Fact]
    public void APlayerWhoFaintsInFrontOfTheVaultKeepsHisEggForTheNextTime()
    {
        using var game = Enter(DrainsFloor.DrainsCave);
        var vault = game.Game.Scenes.FindAll<Vault>().Single();
        vault.Key.Add(1);
        Player.Warp(vault.Door.Transform.Position);
        // Locked control shows that the opening has begun, so he faints in the middle of it and
        // not before.
        game.WaitFor(() => Player.Control.IsLocked, limit: 3);
        Player.Health.Kill();
        // Both conditions are needed: he must be alive again and also free to move, or the next
        // warp would come too early.
        game.WaitFor(() => !Player.Health.IsDead && !Player.Control.IsLocked, limit: 9);
        game.RunFor(1);
        Assert.Equal(1, vault.Key.Value);

        Player.Warp(vault.Door.Transform.Position);
        game.WaitFor(() => game.Game.Scenes.Find<WheelOfFortune>() is not null, limit: 6);
    }

    [Fact]
    public void APlayerWhoHammersOnSpaceWhileTheVaultOpensStaysInItUntilHeMeansToGoHome()
    {
        using var game = Enter(DrainsFloor.DrainsCave);
        var vault = game.Game.Scenes.FindAll<Vault>().Single();
        game.Add(new TeleportController());
        vault.Key.Add(1);
        Player.Warp(vault.Door.Transform.Position);
        game.WaitFor(() => Player.Control.IsLocked, limit: 3);
        // Taps five times a second until the egg has been taken, for 4 seconds at most, so the
        // loop ends even if the vault does not open.
        for (var presses = 0; presses < 20 && vault.HasKey; presses++)
            Tap();
        // These two presses fall right after the egg was taken, when a player who hammers on the
        // key has not stopped yet. They must not send him home.
        Tap();
        Tap();
        game.RunFor(2);
        Assert.NotNull(game.Game.Scenes.Find<WheelOfFortune>());

        // After two quiet seconds the same key is meant, and a single press starts the journey.
        Tap();
        Assert.True(TeleportController.Instance!.IsTeleporting);

        void Tap()
        {
            // The key goes down and up again before time moves on, so each tap is one short press.
            InputState.Current.Press(Key.Space);
            InputState.Current.Release(Key.Space);
            game.RunFor(.2f);
        }
    }

    [Fact]
    public void SpaceThatHurriesCardsDoesNotLeadHome()
    {
        using var game = Enter(DrainsFloor.DrainsCave);
        var journey = game.Add(new TeleportController());
        game.Add(Items.Winnings.Build());
        game.RunFor(.1f);
        WinningsView.Instance!.Show([new WonCard("pudding_bowl", Rarity.Common, 1)], from: null);
        game.RunFor(.1f);

        // The last presses come when the cards have gone.
        for (var presses = 0; presses < 6; presses++)
        {
            Tap();
            Assert.False(journey.IsTeleporting);
        }
        // The cards are gone by now, so the last of the six presses met no cards and still did not
        // start the journey.
        Assert.False(WinningsView.IsOverAll);

        // One second without a press is enough for the next one to count as a wish to go home.
        game.RunFor(1);
        Tap();
        Assert.True(journey.IsTeleporting);

        void Tap()
        {
            InputState.Current.Press(Key.Space);
            InputState.Current.Release(Key.Space);
            game.RunFor(.2f);
        }
    }

    [Fact]
    public void TheVaultLooksDifferentAtEachVisitUntilAllTurnsWereTaken()
    {
        using var game = Enter(DrainsFloor.DrainsCave);
        var vault = game.Game.Scenes.FindAll<Vault>().Single();
        var prizes = new List<int>();
        // Makes one visit more than there are contents, to see what comes after the last of them.
        for (var visit = 0; visit <= vault.Contents.Count; visit++)
        {
            vault.Key.Add(1);
            vault.LetIn(Player, vault.Outside);
            game.Step();
            prizes.Add(vault.GetAllInChildren<CurrencyCollectable>().Count);
            Assert.NotNull(game.Game.Scenes.Find<WheelOfFortune>());
            // He must leave before the next round, and the wheel must be gone, or the next visit
            // would not be a new one.
            Player.Warp(vault.Outside.Position);
            game.WaitFor(() => game.Game.Scenes.Find<WheelOfFortune>() is null, limit: 1);
        }
        // Counts of gems by visit. Five numbers mean four contents: the second has 5 gems and the
        // third 2, while the last 0 belongs to the visit after all four.
        Assert.Equal([0, 5, 2, 0, 0], prizes);
    }

    /// <summary>
    /// An egg comes back if the wheel was not drawn. Once it was drawn, the egg has bought
    /// something and stays spent.
    /// </summary>
    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)]
    public void WhoseProgramEndsInTheVaultHasHisEggOrWhatItBought(bool hasDrawn, int eggs)
    {
        using var game = Enter(DrainsFloor.DrainsCave);
        var vault = game.Game.Scenes.FindAll<Vault>().Single();
        vault.Key.Add(1);
        vault.LetIn(Player, vault.Outside);
        game.Step();
        if (hasDrawn)
            game.Game.Scenes.Find<WheelOfFortune>()!.OnDrawn.Raise();
        // Destroying the whole cave stands for the end of the program. The egg is not given back
        // here but only when a cave is built again, hence the 0 below.
        vault.GameObject.Parent!.Destroy();
        game.Step();
        Assert.Equal(0, vault.Key.Value);

        game.Add(DrainsFloor.DrainsCave());
        game.Step();
        Assert.Equal(eggs, vault.Key.Value);
    }

    [Fact]
    public void WhoseProgramEndsAfterAGemOfTheVaultComesBackForTheWheelButNotForTheGem()
    {
        using var game = Enter(DrainsFloor.DrainsCave);
        var vault = EnterVault(game, turn: 1);
        game.RunFor(1.2f);
        foreach (var gem in vault.GetAllInChildren<CurrencyCollectable>().Take(2))
            gem.OnCollected(0);

        vault = ComeBack(game, vault);

        // This is not the rest of the first visit, which would be 5 - 2 = 3 gems. It matches the
        // next content, which has 2, so gems already taken cannot be had twice.
        Assert.Equal(2, vault.GetAllInChildren<CurrencyCollectable>().Count);
    }

    [Fact]
    public void WhoseProgramEndsAfterACrateOfTheVaultComesBackForTheWheelButNotForTheCrate()
    {
        using var game = Enter(DrainsFloor.DrainsCave);
        var vault = EnterVault(game, turn: 3);
        // Gems above zero are the sign that the crate has paid, which relies on the game beginning
        // with none.
        game.WaitFor(static () => Currencies.Gems.Value > 0, limit: 6);

        vault = ComeBack(game, vault);

        Assert.NotNull(vault.GetInChildren<WheelOfFortune>());
        Assert.Null(vault.GetInChildren<AdsChest>());
    }

    [Theory]
    [MemberData(nameof(FloorsWithVault))]
    public void WhatABossWasHatchingIsAWayIntoTheVaultOnceItIsBeaten(Template cave)
    {
        using var game = Enter(cave, isStaffed: true);
        var egg = game.Game.Scenes.FindAll<EggPortal>().Single();
        var vault = game.Game.Scenes.FindAll<Vault>().Single();
        Assert.False(egg.Whole.Active);

        // Completing the zone stands for beating the boss, and only then does the whole egg
        // appear.
        egg.GetInParents<CombatZone>()!.Complete();
        Assert.True(egg.Whole.Active);
        vault.Key.Add(2);
        // First the player is shown the chest and the rune.
        game.RunFor(12);
        Player.Warp(egg.Place.Transform.Position);
        game.WaitFor(() => game.Game.Scenes.Find<WheelOfFortune>() is not null, limit: 6);
        game.RunFor(1);
        Assert.Equal((1, false), (vault.Key.Value, Player.Control.IsLocked));
        Assert.True(BonusCaveTrigger.IsPlayerIn);

        Player.Warp(vault.Exit.Transform.Position);
        game.WaitFor(() => game.Game.Scenes.Find<WheelOfFortune>() is null, limit: 4);
        game.RunFor(.1f);
        Assert.False(BonusCaveTrigger.IsPlayerIn);
        // Whoever came in through the egg goes back to the egg, not to the front of the vault.
        Assert.InRange(Vector3.Distance(Player.Transform.Position, egg.WayBack.Position), 0, 1);
        // A player who has left by standing still goes on standing.
        game.RunFor(5);
        // He stands still for 5 seconds near the egg with one egg left. Had that let him in again,
        // the count would be 0.
        Assert.Equal(1, vault.Key.Value);
        Assert.True(Player.CharacterController.IsGrounded);
    }

    /// <summary>Enters the vault with the only egg.</summary>
    /// <param name="turn">The place of its content in <see cref="Vault.Contents"/>.</param>
    private static Vault EnterVault(TestGame game, int turn)
    {
        // The saved index selects the content, so it must be set before LetIn. The places count
        // from 0: 1 has five gems and 3 has the crate.
        DataSaveManager.Instance.GetProperty("bonus_cave_index", 0).Value = turn;
        var vault = game.Game.Scenes.FindAll<Vault>().Single();
        vault.Key.Add(1);
        vault.LetIn(Player, vault.Outside);
        return vault;
    }

    /// <summary>Ends the visit as the program's end does. The player has his egg again, and enters once more.</summary>
    private static Vault ComeBack(TestGame game, Vault vault)
    {
        vault.GameObject.Parent!.Destroy();
        // This step lets the old cave go before the new one comes, so that Single finds just one
        // vault.
        game.Step();
        game.Add(DrainsFloor.DrainsCave());
        // The new cave needs a step to start, and in it the egg of the broken visit is given back.
        game.Step();
        Assert.Equal(1, vault.Key.Value);
        vault = game.Game.Scenes.FindAll<Vault>().Single();
        vault.LetIn(Player, vault.Outside);
        game.Step();
        // The vault passed in has been destroyed, so the caller must go on with this one. The cave
        // built here is the Drains, so this suits only tests that began there.
        return vault;
    }
}

/*
 * Checks when a newcomer's poor model gives way to real equipment: through an explicit Dress,
 * through the pieces a smithy hands out, through a saved purchase, or on leaving town. The player
 * comes from PlayerWalkTests.Place, and clothes are judged by which model and slot objects are
 * active. The last test instead feeds finds straight to collectable items and checks tools,
 * backpack and currencies.
 */
using Torvik.Content.Items;
using Torvik.Content.Town;
using Torvik.Guidance;
using Torvik.Hero.Presence;
using ToolType = Torvik.Items.PlayerInventoryHandSwitch.ToolType;

namespace Torvik.Content.Hero.Tests;

public sealed class NightwearTests
{
    /// <param name="isFinding">True if he finds a hat before the smithy stands.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ANewcomerWearsHisNightshirtUntilThereIsSomethingElse(bool isFinding)
    {
        using var game = new TestGame();
        var player = PlayerWalkTests.Place(game);
        game.Step();
        var clothes = player.Need<PlayerModelSwitcher>();
        var hat = player.Inventory.HelmetSlot.GameObject;
        var hasDressed = 0;
        clothes.OnDressed.Add(() => hasDressed++);
        Assert.Equal((true, false), (clothes.PoorModel.Active, hat.Active));

        // A basket on the back is no clothing, so equipping it must leave the poor model on.
        player.Inventory.Controller.EquipItem(BackpackItems.LaundryBasket);
        Assert.True(clothes.PoorModel.Active);
        if (isFinding)
            player.Inventory.Controller.EquipItem(HelmetItems.CanaryHat);
        // Both cases have to end alike with a count of 1, so a hat found beforehand must not lead
        // to OnDressed being raised twice.
        clothes.Dress();
        Assert.Equal((false, true, 1), (clothes.PoorModel.Active, hat.Active, hasDressed));
    }

    [Fact]
    public void OnceTheSmithyStandsHeWearsWhatHePicksUpAndTheRestWhenHeLeavesTheVillage()
    {
        using var game = new TestGame();
        var player = PlayerWalkTests.Place(game);
        player.IsInTown = true;
        var smithy = game.Add(TownTrade.Smithy());
        // The smithy stands 40 units off, so the pieces are collected by the warp below and not by
        // chance.
        smithy.Transform.Position = new(40, 0, 0);
        game.RunFor(1);
        var outfit = smithy.GetInChildren<FirstOutfit>()!;
        var clothes = player.Need<PlayerModelSwitcher>();

        outfit.HandOut();
        // No time has passed since HandOut, so each piece is still at the point it jumps from; the
        // run after this gives them time to land.
        Assert.All(outfit.Pieces, static piece => Assert.Equal(piece.JumpsFrom, piece.Transform.LocalPosition));
        game.RunFor(2);
        // A reach of 100 covers the 40 units to the smithy, so one of the pieces has to be the
        // next goal.
        Assert.Contains(Goal.Next(default, reach: 100)!.Get<TutorialCollectableItem>(), outfit.Pieces);
        // Only the helmet is picked up: its slot replaces the nightcap, while armour slot and poor
        // model stay as they were.
        player.Warp(outfit.Pieces.Single(static piece => piece.Item == TutorialItem.Helmet).Transform.Position);
        game.RunFor(1);
        Assert.Equal((true, false), (player.Inventory.HelmetSlot.GameObject.Active, clothes.Nightcap.Active));
        Assert.Equal((false, true), (player.Inventory.ArmorSlot.GameObject.Active, clothes.PoorModel.Active));

        player.IsInTown = false;
        game.RunFor(.1f);
        Assert.True(clothes.IsDressed);
        Assert.DoesNotContain(outfit.Pieces, static piece => piece is { IsCollected: false, GameObject.Active: true });
    }

    [Fact]
    public void APlayerWithASmithyIsDressedAtOnce()
    {
        using var game = new TestGame();
        // The purchase is stored before the player is placed, so it is already there when he
        // starts up.
        Velmora.DataSaveManager.Instance.GetProperty("BlacksmithBought", false).Value = true;
        var player = PlayerWalkTests.Place(game);
        game.Step();
        Assert.False(player.Need<PlayerModelSwitcher>().PoorModel.Active);
        Assert.True(player.Inventory.BootsSlot.GameObject.Active);
    }

    [Fact]
    public void ANewcomerFindsMoreThanClothes()
    {
        using var game = new TestGame();
        var player = PlayerWalkTests.Place(game);
        game.RunFor(.5f);
        var inventory = player.Inventory;
        // Switched off first, so that the slot can only be active later because of the find.
        inventory.BackpackSlot.GameObject.Active = false;

        Find(TutorialItem.Weapon);
        Assert.Equal(ToolType.Weapon, inventory.HandSwitch.CurrentToolType);
        Find(TutorialItem.Pickaxe);
        Assert.Equal(ToolType.Pickaxe, inventory.HandSwitch.CurrentToolType);
        Find(TutorialItem.Backpack);
        Assert.True(inventory.BackpackSlot.GameObject.Active);
        Find(TutorialItem.Gem, amount: 3);
        Find(TutorialItem.Coins, amount: 10);
        // A find with amount 0 adds nothing, so the coins stay at 10.
        Find(TutorialItem.Coins);
        Assert.Equal((3, 10), (player.Gems.Value, player.Coins.Value));

        void Find(TutorialItem item, int amount = 0)
        {
            var trigger = new SphereCollider { IsTrigger = true };
            var found = new TutorialCollectableItem
            {
                Trigger = trigger,
                Item = item,
                AmountToCollect = amount,
                JumpsFrom = default,
            };
            game.Add(new GameObject("Find", at: new(30, 0, 0)) { trigger, found });
            found.Restore();
            // Collecting twice must pay once: three gems stay 3, not 6.
            found.OnCollected(0);
            found.OnCollected(0);
        }
    }
}

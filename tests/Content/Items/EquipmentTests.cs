/*
 * Checks what wearing something does to the player: his health, his way of attacking, the tool in
 * his hand, the size of his backpack and what is saved. Wardrobe.Place gives a player who already
 * has his first things on, and Wear changes them and lets the game run until the change has taken
 * hold. Tests about saved data write or read it through Preferences or LocalPlayerData and place a
 * player to have it loaded.
 */
using Torvik.Hero.Attacks;
using Torvik.Items;
using Torvik.Multiplayer;

namespace Torvik.Content.Items.Tests;

public sealed class EquipmentTests
{
    [Fact]
    public void WhatThePlayerWearsIsThereAtTheNextStart()
    {
        using var game = new TestGame();
        var player = Wardrobe.Place(game);
        Assert.Equal("work_helmet", player.Inventory.HelmetSlot.Item?.Id);
        var fullHealth = player.Health.MaxValue;

        player.Wear(game, "lighthouse", "doorbreaker");
        Assert.True(player.Health.MaxValue > fullHealth);
        // Only the player goes, while the saved data stays, so placing another one stands for the
        // next start.
        player.GameObject.Destroy();
        game.Step();
        Assert.Equal(
            "hand_me_down;doorbreaker;lighthouse",
            string.Join(';', LocalPlayerData.InventoryData.Split(';').Take(3))
        );

        player = Wardrobe.Place(game);
        Assert.Equal(
            ("lighthouse", "doorbreaker", "hand_me_down"),
            (
                player.Inventory.HelmetSlot.Item?.Id,
                player.Inventory.WeaponSlot.Item?.Id,
                player.Inventory.PickaxeSlot.Item?.Id
            )
        );
    }

    /// <summary>
    /// Combat is forced so that the weapon's own mode shows without an enemy. The ranged weapon
    /// stands between two for close combat, so the mode has to change both ways, and without force
    /// it falls back to Mining.
    /// </summary>
    [Fact]
    public void AnotherWeaponInTheHandStrikesInItsOwnWay()
    {
        using var game = new TestGame();
        var player = Wardrobe.Place(game);
        player.Need<PlayerAttackBehaviour>().ToggleForceCombat(true);

        player.Wear(game, "frying_pan");
        Assert.Equal(PlayerAttack.Mode.CloseCombat, player.Attack.CurrentMode);

        player.Wear(game, "boomstapler");
        Assert.Equal(
            (PlayerAttack.Mode.RangeCombat, WeaponShots.Staples),
            (player.Attack.CurrentMode, player.Attack.Combat.ProjectilePool)
        );

        player.Wear(game, "last_word");
        Assert.Equal(PlayerAttack.Mode.CloseCombat, player.Attack.CurrentMode);

        player.Need<PlayerAttackBehaviour>().ToggleForceCombat(false);
        player.Wear(game, "frying_pan");
        Assert.Equal(PlayerAttack.Mode.Mining, player.Attack.CurrentMode);
    }

    /// <summary>
    /// While a tool is forced, a new wish is kept but CurrentToolType still gives the forced one.
    /// It takes effect when the second is over.
    /// </summary>
    [Fact]
    public void TheToolThatIsWantedWhileAnotherIsShownIsTakenUpAfterwards()
    {
        using var game = new TestGame();
        var hand = Wardrobe.Place(game).Inventory.HandSwitch;
        hand.CurrentToolType = PlayerInventoryHandSwitch.ToolType.Weapon;

        hand.ForceToolForTime(PlayerInventoryHandSwitch.ToolType.Weapon, 1);
        hand.CurrentToolType = PlayerInventoryHandSwitch.ToolType.Pickaxe;
        Assert.Equal(PlayerInventoryHandSwitch.ToolType.Weapon, hand.CurrentToolType);
        game.RunFor(1.1f);

        Assert.Equal(PlayerInventoryHandSwitch.ToolType.Pickaxe, hand.CurrentToolType);
    }

    /// <summary>
    /// An item id that can't be found leaves the slot with its first thing, but the record stays. A
    /// change in the weapon slot must not wipe it out, and only another helmet replaces it.
    /// </summary>
    [Fact]
    public void AnUnknownThingStaysSavedUntilThePlayerPutsOnAnother()
    {
        const string Key = "player_inventory_data";
        using var game = new TestGame();
        Preferences.SetString(Key, """{"records":[{"slotId":"helmet","itemId":"hat_of_tomorrow"}]}""");

        var player = Wardrobe.Place(game);
        Assert.Equal("work_helmet", player.Inventory.HelmetSlot.Item?.Id);
        player.Wear(game, "frying_pan");
        Assert.Contains("hat_of_tomorrow", Preferences.GetString(Key));

        player.Wear(game, "lighthouse");
        Assert.DoesNotContain("hat_of_tomorrow", Preferences.GetString(Key));
    }

    /// <summary>
    /// Growth is measured afresh before each of the eleven upgrades, from level 2 to 12, so every
    /// single step has to add about .06 and none may be skipped at the end.
    /// </summary>
    [Fact]
    public void TheBackpackGrowsOnTheBackWithEachUpgrade()
    {
        using var game = new TestGame();
        var player = Wardrobe.Place(game);
        var pose = player.Need<Animator>();

        for (var level = 2; level <= 12; level++)
        {
            var before = pose.Pose.Growth[(int)J.Pack];
            player.BackpackUpgrade.BuyLevelForFree();
            game.RunFor(1);
            Assert.InRange(pose.Pose.Growth[(int)J.Pack], before + .05f, before + .07f);
        }
    }

    /// <summary>
    /// One save has no list at all, the other a list with an empty record. Both have to load
    /// without an error and leave the first helmet on.
    /// </summary>
    [Theory]
    [InlineData("{\"records\":null}")]
    [InlineData("{\"records\":[null]}")]
    public void ADamagedSaveLeavesThePlayerTheFirstThings(string saved)
    {
        using var game = new TestGame();
        Preferences.SetString("player_inventory_data", saved);

        var player = Wardrobe.Place(game);

        Assert.Equal("work_helmet", player.Inventory.HelmetSlot.Item?.Id);
    }
}

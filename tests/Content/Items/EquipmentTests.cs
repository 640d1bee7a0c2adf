using Torvik.Content.Tests;
using Torvik.Hero;
using Torvik.Hero.Attacks;
using Torvik.Items;

namespace Torvik.Content.Items.Tests;

public sealed class EquipmentTests
{
    [Fact]
    public void WhatThePlayerWearsIsThereAtTheNextStart()
    {
        using var game = new TestGame();
        var player = Place(game);
        Assert.Equal("work_helmet", player.Inventory.HelmetSlot.Item?.Id);
        var fullHealth = player.Health.MaxValue;

        Wear(player, "lighthouse", "doorbreaker");
        game.RunFor(.3f);
        Assert.True(player.Health.MaxValue > fullHealth);
        player.GameObject.Destroy();
        game.Step();

        player = Place(game);
        Assert.Equal(
            ("lighthouse", "doorbreaker", "hand_me_down"),
            (
                player.Inventory.HelmetSlot.Item?.Id,
                player.Inventory.WeaponSlot.Item?.Id,
                player.Inventory.PickaxeSlot.Item?.Id
            )
        );
    }

    [Fact]
    public void AnotherWeaponInTheHandStrikesInItsOwnWay()
    {
        using var game = new TestGame();
        var player = Place(game);
        player.Need<PlayerAttackBehaviour>().ToggleForceCombat(true);

        Wear(player, "frying_pan");
        game.RunFor(.3f);
        Assert.Equal(PlayerAttack.Mode.CloseCombat, player.Attack.CurrentMode);

        Wear(player, "boomstapler");
        game.RunFor(.3f);
        Assert.Equal(
            (PlayerAttack.Mode.RangeCombat, WeaponShots.Staples),
            (player.Attack.CurrentMode, player.Attack.Combat.ProjectilePool)
        );

        Wear(player, "last_word");
        game.RunFor(.3f);
        Assert.Equal(PlayerAttack.Mode.CloseCombat, player.Attack.CurrentMode);

        player.Need<PlayerAttackBehaviour>().ToggleForceCombat(false);
        Wear(player, "frying_pan");
        game.RunFor(.3f);
        Assert.Equal(PlayerAttack.Mode.Mining, player.Attack.CurrentMode);
    }

    private static PlayerFacade Place(TestGame game)
    {
        var player = PlayerWalkTests.Place(game);
        game.RunFor(.4f);
        return player;
    }

    private static void Wear(PlayerFacade player, params string[] items)
    {
        foreach (var id in items)
            player.Inventory.Controller.EquipItem(InventoryItemsCollection.Instance.GetItemById(id)!);
    }
}

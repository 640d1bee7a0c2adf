using Torvik.Content.Hero.Tests;
using Torvik.Hero;
using Torvik.Items;

namespace Torvik.Content.Items.Tests;

/// <summary>Players for tests, and what they wear.</summary>
internal static class Wardrobe
{
    /// <summary>A player whose first things have arrived.</summary>
    public static PlayerFacade Place(TestGame game)
    {
        var player = PlayerWalkTests.Place(game);
        game.RunFor(.4f);
        return player;
    }

    public static void Wear(this PlayerFacade player, TestGame game, params string[] items)
    {
        foreach (var id in items)
            player.Inventory.Controller.EquipItem(InventoryItemsCollection.Instance.GetItemById(id)!);
        game.RunFor(.3f);
    }
}

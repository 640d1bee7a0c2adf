/*
 * Checks how the collection of items sorts, counts and draws. Cards given through Upgrades make an
 * item owned, and the queries are then compared with what is owned, worn or excluded.
 */
using Torvik.Items;

namespace Torvik.Content.Items.Tests;

public sealed class ItemCatalogueTests
{
    [Fact]
    public void WhatIsWornComesFirstAndThenTheRarest()
    {
        using var game = new TestGame();
        var player = Wardrobe.Place(game);
        var items = InventoryItemsCollection.Instance;
        foreach (var id in (string[])["tin_shovel", "frying_pan", "last_word", "doorbreaker"])
            items.GetItemById(id)!.Upgrades.AddCard(1);
        player.Wear(game, "frying_pan");

        Assert.Equal(
            ["frying_pan", "last_word", "doorbreaker", "tin_shovel"],
            items.GetOwnedByType(ItemTypes.Weapon).Select(item => item.Id)
        );
        // Being worn takes an item off this list, though it still counts as owned in the sum
        // below.
        Assert.DoesNotContain(items.GetOwnedItemsNotEquipped(), item => item.Id == "frying_pan");
        Assert.Equal(items.List.Count, items.GetOwnedItemsCount() + items.GetItemsNotOwned().Count);

        // Three of the weapons were never worn, so the type still has news. No boots were given.
        Assert.True(items.IsAnyNewItemWithType(ItemTypes.Weapon));
        Assert.False(items.IsAnyNewItemWithType(ItemTypes.Boots));
    }

    /// <summary>The clothes with which every player begins are the exception.</summary>
    [Fact]
    public void CardsOfEveryItemCanBeFound()
    {
        using var game = new TestGame();
        // Compares all item assets with the collection from which cards are drawn, so an item that
        // was made but never listed is found here.
        var missing = Assets
            .All<InventoryItem>()
            .Except(InventoryItemsCollection.Instance.List)
            .Select(item => item.Id);

        Assert.None(missing.Where(id => !id.StartsWith("work_", StringComparison.Ordinal)));
    }

    /// <summary>
    /// The first rare item has no level left to gain and the third and later ones are excluded,
    /// which leaves rare[1] alone. Twenty draws make a lucky hit unlikely to hide a mistake, and
    /// with everything excluded the answer is null.
    /// </summary>
    [Fact]
    public void ChanceGivesNothingThatIsExcludedOrCannotGrow()
    {
        using var game = new TestGame();
        var items = InventoryItemsCollection.Instance;
        List<InventoryItem> rare = items.Get(new() { Rarity = Rarity.Rare });
        rare[0].Upgrades.AddLevel(100);
        var allButTwo = rare.Skip(2).ToArray();

        for (var draw = 0; draw < 20; draw++)
            Assert.Equal(rare[1], items.GetRandomItemFromRarity(Rarity.Rare, allButTwo));
        Assert.Null(items.GetRandomItemFromRarity(Rarity.Rare, [.. rare]));
        Assert.Equal(6, items.GetRandomItemForEachType().Select(item => item.Type).Distinct().Count());
    }
}

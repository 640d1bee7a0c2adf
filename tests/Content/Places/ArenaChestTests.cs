/*
 * Follows a prize chest from its fall over its landing to its opening, and counts the looping
 * particle effects at each stage.
 */
using Torvik.Collectables;
using Torvik.Content.Items;
using Torvik.Content.Models;
using Torvik.Items;

namespace Torvik.Content.Places.Tests;

public sealed class ArenaChestTests
{
    [Theory]
    [InlineData(Rarity.Common, 0)]
    [InlineData(Rarity.Rare, 1)]
    [InlineData(Rarity.Epic, 2)]
    [InlineData(Rarity.Legendary, 3)]
    public void AChestComesDownAndFloatsInItsRarityUntilItIsOpened(Rarity rarity, int floating)
    {
        using var game = new TestGame();
        var chest = CampPrizes.Chest(CaveMachines.Chest, CaveMachines.ChestLid, 1.2f, CardPacks.Cellars, 0, 1, rarity);
        game.Add(chest);
        // Both are read before Fall, which moves the chest, so that it can be compared with where
        // and how large it should end.
        var (place, size) = (chest.Transform.Position, chest.Transform.LocalScale);
        var effects = chest.Need<ArenaChestEffectPlayer>();
        var landings = 0;
        effects.OnLanded.Add(() => landings++);

        effects.Fall();
        game.RunFor(.2f);
        Assert.True(chest.Transform.Position.Y > place.Y + 2);
        Assert.Equal(0, CountFloating());

        game.RunFor(1.2f);
        // Exactly one landing is reported, though the game runs on after it.
        Assert.Equal(1, landings);
        Assert.Equal(place, chest.Transform.Position);
        Assert.Equal(size.Y, chest.Transform.LocalScale.Y, .001f);
        Assert.Equal(floating, CountFloating());

        effects.Open();
        Assert.Equal(0, CountFloating());
        Assert.True(effects.Opening.IsPlaying);

        // Effects that play once are left out, so a burst on landing or opening does not change
        // the count.
        int CountFloating() =>
            chest.GetAllInChildren<ParticleSystem>().Count(static one => one is { Loops: true, IsPlaying: true });
    }
}

/*
 * Warps a player into a rock and waits until walkable ground lies within .3 of him.
 */
using Torvik.Content.Hero.Tests;
using Torvik.Hero.Presence;

namespace Torvik.Content.Floors.Tests;

public sealed class RockTests
{
    [Fact]
    public void APlayerWhoWasShovedIntoARockComesOutAgain()
    {
        var insideARock = new Vector3(-11, 0, 47.1f);
        using var game = new TestGame();
        game.Add(RepossessionYardFloor.RepossessionYardCave());
        var player = PlayerWalkTests.Place(game);
        // Added only where the player has none, so that two never push at once.
        if (player.GetInChildren<WayOutOfRocks>() is null)
            player.GameObject.Add(new WayOutOfRocks());
        game.RunFor(.2f);

        player.Warp(insideARock);
        game.WaitFor(() => game.Game.Navigation.Sample(player.Transform.Position, .3f, out _), limit: 3);

        // At least 1 unit proves that he moved; 8 keeps him near.
        Assert.InRange(Vector3.Distance(player.Transform.Position, insideARock), 1, 8);
    }
}

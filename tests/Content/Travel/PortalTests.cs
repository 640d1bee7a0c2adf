/*
 * Checks two kinds of portal: MakePortal, which opens over the player when called, and Portal, a
 * gate that he has to stand in. Both tests borrow the course from ObstacleTests and compare where
 * the player ends up, with the origin as the starting side and There as the far one. Times and
 * distances are measured in simulated seconds and on the flat.
 */
using Torvik.Content.Machines.Tests;
using Torvik.Hero;
using Torvik.Machines;
using Torvik.Travel;

namespace Torvik.Content.Travel.Tests;

/// <summary>Tests portals between any two places.</summary>
public sealed class PortalTests
{
    private static readonly Vector3 There = new(20, 0, 5);

    private static PlayerFacade Player => PlayerFacade.Instance!;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void OneThatOpensOverThePlayerSetsHimDownElsewhereAsLargeAsHeWas(bool faints)
    {
        using var game = ObstacleTests.Begin();
        var portal = new MakePortal { Look = new GameObject("Look") };
        game.Add(new GameObject("Portal") { portal.Look, new Passenger(), portal });

        Assert.True(portal.Portal(There));
        game.RunFor(.5f);
        Assert.True(portal.Look.Active);
        // He shrinks on his way through. A faint at this point must not leave him small.
        Assert.True(Player.Transform.LocalScale.X < 1);
        if (faints)
            Player.Health.Kill();
        game.RunFor(1);

        Assert.Equal(Vector3.One, Player.Transform.LocalScale);
        Assert.False(portal.Look.Active);
        // After a faint he wakes at the origin instead of being set down at the far side.
        Assert.InRange(Vectors.FlatDistance(Player.Transform.Position, faints ? default : There), 0, .2f);
        // A new call is refused at first, and accepted two seconds later.
        Assert.False(portal.Portal(default));
        if (faints)
            return;

        Assert.False(Player.Control.IsLocked);
        game.RunFor(2);
        Assert.True(portal.Portal(default));
    }

    [Fact]
    public void OneInWhichHeStandsForAWhileTakesHimThereAndBackOnce()
    {
        using var game = ObstacleTests.Begin();
        var there = new GameObject("There", at: There);
        var portal = new Portal { Destination = there.Transform };
        var gate = new GameObject("Portal", at: new(0, 0, 6))
        {
            new SphereCollider { Radius = 1.5f, IsTrigger = true },
            portal,
        };
        game.Add(there);
        game.Add(gate);

        // A player who gets there in another way must be able to get out as well.
        Player.Warp(There);
        game.RunFor(.2f);
        Assert.InRange(Vectors.FlatDistance(gate.Transform.Position, There), 0, 4);

        Player.Warp(new(0, 0, 6));
        game.RunFor(1.5f);
        Player.Warp(default);
        game.RunFor(.5f);
        Player.Warp(new(0, 0, 6));
        game.RunFor(1.5f);
        // He has stood inside for 3 seconds in all, but in two stays of 1.5. Leaving starts the
        // count again, so the passage opens only between 1.5 and 2.5 seconds into one stay.
        Assert.False(portal.IsOnBonusLocation);
        game.WaitFor(() => portal.IsOnBonusLocation, limit: 1);
        Assert.InRange(Vectors.FlatDistance(Player.Transform.Position, There), 0, .2f);
        // Staying where he was set down must not carry him back.
        game.RunFor(4);
        Assert.True(portal.IsOnBonusLocation);

        // The player leaves in another way, and then goes through the portal once more.
        Player.Warp(default);
        game.RunFor(.2f);
        // The gate follows him to the far side and returns to its own place once he has left by
        // another way.
        Assert.Equal(new Vector3(0, 0, 6), gate.Transform.Position);
        Player.Warp(gate.Transform.Position);
        game.WaitFor(() => portal.IsOnBonusLocation, limit: 3);

        Player.Warp(gate.Transform.Position);
        game.WaitFor(() => !portal.IsOnBonusLocation, limit: 3);
        Assert.InRange(Vectors.FlatDistance(Player.Transform.Position, new(0, 0, 6)), 0, .2f);
        // After a passage there and back the gate is used up and removes itself.
        game.WaitFor(() => !gate.Exists(), limit: 3);
    }
}

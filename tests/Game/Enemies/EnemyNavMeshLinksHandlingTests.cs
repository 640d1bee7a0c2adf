/*
 * Covers the slower speed of a NavAgent while it crosses a link, and the return of its own speed
 * afterwards.
 */
using Torvik.Enemies;

namespace Torvik.Tests.Enemies;

public sealed class EnemyNavMeshLinksHandlingTests
{
    [Fact]
    public void AnEnemyThatJumpsIsSlowUntilItHasLanded()
    {
        using var game = new TestGame();
        // Each ground is 16 wide, so they end at x = -4 and x = 4, and only the link from -5 to 5
        // spans the gap.
        foreach (var x in (float[])[-12, 12])
            game.Add(new GameObject("Ground", at: new(x, -1, 0)) { new BoxCollider { Size = new(16, 2, 20) } });
        game.Add(new NavSurface { Size = new(40, 20, 20) });
        game.Add(new NavLink { From = new(-5, 0, 3), To = new(5, 0, 3) });
        var agent = new NavAgent { Speed = 10 };
        game.Add(new GameObject("Jumper", at: new(-15, 0, 0)) { agent, new EnemyNavMeshLinksHandling() });
        agent.Destination = new(15, 0, 0);

        game.WaitFor(() => agent.IsOnLink, 10);
        game.RunFor(.1f);
        Assert.Equal(2, agent.Speed);

        game.WaitFor(() => agent.HasArrived, 20);
        Assert.Equal(10, agent.Speed);
    }
}

/*
 * Moves the player beside a target that deals damage until he is hurt, then 14 units off until it
 * is home again.
 */
using Torvik.Hero;

namespace Torvik.Content.Hero.Tests;

public sealed class PracticeTargetTests
{
    [Fact]
    public void TheOneWhoHitsBackComesForThePlayerAndGoesHomeAgain()
    {
        using var game = new TestGame();
        game.Game.Scenes.Load(PracticeGround.Name);
        game.WaitFor(() => PlayerFacade.InstanceExists);
        var player = PlayerFacade.Instance!;
        var fighter = game.Game.Scenes.FindAll<PracticeTarget>().First(target => target.Damage > 0);
        var home = fighter.Transform.Position;

        player.Warp(home + new Vector3(0, 0, 5));
        game.WaitFor(() => player.Health.CurrentValue < player.Health.MaxValue);
        // Shows that it left its place; otherwise the wait for its return would prove nothing.
        Assert.True(Vectors.FlatDistance(fighter.Transform.Position, home) > 1);

        player.Warp(home + new Vector3(0, 0, 14));
        game.WaitFor(() => Vectors.FlatDistance(fighter.Transform.Position, home) < .3f);
    }
}

using Torvik.Combat.Forces;
using Torvik.Hero;

namespace Torvik.Content.Tests;

public sealed class PlayerReactionTests
{
    [Fact]
    public void AShoveThrowsThePlayerBackAndThenItWalksOn()
    {
        using var game = new TestGame();
        var player = PlayerWalkTests.Place(game);
        InputState.Current.Press(Key.W);

        PushBackUtility.Push(player.GameObject, new(0, 0, 5), pushForce: 14);
        game.RunFor(.15f);
        Assert.False(player.Attack.CanAttack);
        Assert.InRange(player.Transform.Position.Z, -1.6f, -.8f);

        game.RunFor(.85f);
        Assert.InRange(player.Transform.Position.Z, 3, 6);
    }

    [Fact]
    public void AStunEndsInTimeHoweverManyFollow()
    {
        using var game = new TestGame();
        var player = PlayerWalkTests.Place(game);
        InputState.Current.Press(Key.W);

        StunUtility.Stun(player.GameObject, 1);
        game.RunFor(.5f);
        StunUtility.Stun(player.GameObject, 5);
        game.RunFor(.4f);
        Assert.True(player.IsStunned);
        Assert.Equal("Stunned", player.Need<Animator>().State);
        Assert.Equal(0, player.Transform.Position.Z, 3);

        game.RunFor(.6f);
        Assert.False(player.IsStunned);
        Assert.InRange(player.Transform.Position.Z, 2, 4);
    }

    [Fact]
    public void TheDeadNeitherReelNorStagger()
    {
        using var game = new TestGame();
        var player = PlayerWalkTests.Place(game);
        StunUtility.Stun(player.GameObject, 5);
        game.RunFor(.2f);

        player.Health.Kill();
        PushBackUtility.Push(player.GameObject, new(0, 0, 5), pushForce: 14);
        game.RunFor(.5f);

        Assert.Equal(PlayerAnimatorHashes.Death, player.Need<Animator>().State);
        Assert.False(player.IsStunned);
        Assert.Equal(0, player.Transform.Position.Z, 2);
    }
}

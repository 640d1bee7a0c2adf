/*
 * Adds checks of one boss's leap and grab to the tests inherited from BossTests, which use the
 * floor and hall given to its constructor. Each test lets a Duel play the opening of the fight and
 * then takes over. The two grab tests start from LetHimGrab, so their seconds count from the
 * moment the player is held.
 */
using Torvik.Bosses;
using Torvik.Combat;
using Torvik.Enemies;
using Torvik.Hero;

namespace Torvik.Content.Bosses.Tests;

public sealed class BorrikTests() : BossTests("boiler_floor", "camp_borrik")
{
    private const float AfterTheLeap = 21;

    [Theory]
    [InlineData(30)]
    [InlineData(75)]
    public void HeLeapsOntoTheFloorAndNotIntoIt(int framesPerSecond)
    {
        using var game = new TestGame();

        Duel.In("boiler_floor").Run(game.Game, skill: 1, limit: AfterTheLeap);
        PlayerFacade.Instance!.Hittable.SetInvincibility(true);
        var borrik = game.Game.Scenes.Find<Boss>()!.Need<Enemy>().Animator;
        // Steps by hand to set the frame length: 900 steps of 1/30 s or 2250 of 1/75 s, 30 seconds
        // at most either way.
        for (var i = 0; i < 30 * framesPerSecond && borrik.State != "Move"; i++)
            game.Game.Step(1f / framesPerSecond);

        // The loop also ends when time runs out, so the state is checked before the height.
        Assert.Equal("Move", borrik.State);
        Assert.InRange(borrik.Transform.Position.Y, -.05f, .05f);
    }

    [Theory]
    [InlineData(.4f)]
    [InlineData(1.5f)]
    [InlineData(2.1f)]
    public void APlayerWhoIsCarriedAwayFromHisFistIsFree(float seconds)
    {
        using var game = new TestGame();
        var player = LetHimGrab(game);
        game.RunFor(seconds);

        player.Warp(new(0, 0, 5));
        game.RunFor(12);

        Assert.False(player.Control.IsLocked);
        Assert.True(player.Movement.Enabled);
        // The stick has been centred, so a player found far from this spot was moved by something
        // else.
        Assert.True(Vectors.FlatDistance(player.Transform.Position, new(0, 0, 5)) < 2);
    }

    [Fact]
    public void APlayerWhoFaintsInHisFistLiesOnTheFloor()
    {
        using var game = new TestGame();
        var player = LetHimGrab(game);
        game.RunFor(.4f);

        player.Health.Kill();
        game.RunFor(1.5f);

        Assert.Equal(PlayerAnimatorHashes.Death, player.Need<Animator>().State);
        Assert.InRange(player.Transform.Position.Y, -.2f, .2f);
    }

    private static PlayerFacade LetHimGrab(TestGame game)
    {
        Duel.In("boiler_floor").Run(game.Game, skill: 1, limit: AfterTheLeap);
        var player = PlayerFacade.Instance!;
        var borrik = game.Game.Scenes.Find<Boss>()!.Need<Enemy>();
        borrik.Need<IHealth>().SetPercent(.65f);
        player.Hittable.SetInvincibility(true);
        InputState.Current.MoveStick(Stick.Left, default);
        // Waits for the animation and the lock together, as either alone doesn't prove that the
        // grab has hold of the player.
        game.WaitFor(() => borrik.Animator.State == "Hold" && player.Control.IsLocked, limit: 90);
        return player;
    }
}

/*
 * Adds to the inherited boss tests one that lets the boss swallow the player, then checks that he
 * can walk again and that no camera of the swallowing is left in charge.
 */
using Torvik.Bosses;
using Torvik.Combat;
using Torvik.Hero;

namespace Torvik.Content.Bosses.Tests;

public sealed class UncleSumpTests() : BossTests("drains", "camp_sump")
{
    private const float Entrance = 6.5f;

    [Fact]
    public void ASwallowedPlayerComesOutOfTheLivingRoomAndWalksOn()
    {
        using var game = new TestGame();
        Duel.In("drains").Run(game.Game, skill: 1, limit: Entrance);
        var player = PlayerFacade.Instance!;
        var sump = game.Game.Scenes.Find<Boss>()!;
        player.Hittable.SetInvincibility(true);
        sump.Need<IHealth>().SetPercent(.65f);
        InputState.Current.MoveStick(Stick.Left, default);

        // The lock on the controls marks the swallowing: its start is awaited first, or the second
        // wait would be over at once.
        game.WaitFor(() => player.Control.IsLocked, limit: 30);
        game.WaitFor(() => !player.Control.IsLocked, limit: 6);
        player.Hittable.SetInvincibility(true);
        var place = player.Transform.Position;
        InputState.Current.MoveStick(Stick.Left, new(1, 0));
        game.RunFor(2);

        Assert.True(Vectors.FlatDistance(place, player.Transform.Position) > 5);
        // A camera left at priority 100 or more would fail here.
        Assert.Empty(game.Game.Scenes.FindAll<VirtualCamera>().FindAll(static camera => camera.Priority >= 100));
    }
}

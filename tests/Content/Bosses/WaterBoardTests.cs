using Torvik.Bosses;
using Torvik.Enemies;
using Torvik.Hero;

namespace Torvik.Content.Bosses.Tests;

public sealed class WaterBoardTests() : BossTests("cistern", "camp_water_board")
{
    private const int Ink = 2;

    [Fact]
    public void NobodyStandsInInkWhomTheStreamCannotReach()
    {
        const float Far = 32;

        using var game = new TestGame();
        Duel.In("cistern").Run(game.Game, skill: 1, limit: 5);
        InputState.Current.MoveStick(Stick.Left, default);
        var boss = game.Game.Scenes.Find<Boss>()!.Need<Enemy>();
        var attacks = new AttackList(boss);
        attacks.Want(Ink);
        game.WaitFor(() => attacks.Running is null, limit: 20);
        var player = PlayerFacade.Instance!;
        player.Warp(boss.Transform.ToWorldPoint(new(0, 0, Far)));
        player.Health.HealFully();

        game.WaitFor(() => attacks.IsRunning(Ink), limit: 20);
        game.WaitFor(() => !attacks.IsRunning(Ink), limit: 20);
        Assert.True(player.Health.IsFull);
    }
}

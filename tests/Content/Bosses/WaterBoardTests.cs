/*
 * Adds to the inherited boss tests two about the reach and timing of the ink. Both use BeginInk to
 * place the player at a chosen distance with full health just before the attack, then compare his
 * health with what the stream does.
 */
using Torvik.Bosses;
using Torvik.Enemies;
using Torvik.Hero;

namespace Torvik.Content.Bosses.Tests;

public sealed class WaterBoardTests() : BossTests("cistern", "camp_water_board")
{
    /// <summary>
    /// An index into the boss's attacks, so it has to follow any change in their order.
    /// </summary>
    private const int Ink = 2;

    [Fact]
    public void NobodyStandsInInkWhomTheStreamCannotReach()
    {
        const float Far = 32;

        using var game = new TestGame();
        var (attacks, player) = BeginInk(game, Far);
        game.WaitFor(() => !attacks.IsRunning(Ink), limit: 20);
        Assert.True(player.Health.IsFull);
    }

    [Fact]
    public void InkHurtsNobodyLongBeforeItIsSeenToArrive()
    {
        const float Far = 17;

        using var game = new TestGame();
        var (_, player) = BeginInk(game, Far);
        // The first loss of health sets the moment at which the drops are looked at.
        game.WaitFor(() => !player.Health.IsFull, limit: 5);
        game.RunFor(.1f);
        var stream = game
            .Game.Scenes.FindAll<ParticleSystem>()
            .First(static one => one.GameObject.Name == "Ink Stream");
        // Some live drop has to be within 1.5 metres of him on the ground; height is ignored.
        Assert.Contains(
            stream.Live.ToArray(),
            drop => Vectors.FlatDistance(drop.Position, player.Transform.Position) < 1.5f
        );
    }

    /// <summary>
    /// Returns as soon as the ink runs. The player is healed after the warp, so harm from the duel
    /// does not count.
    /// </summary>
    private static (AttackList Attacks, PlayerFacade Player) BeginInk(TestGame game, float distance)
    {
        Duel.In("cistern").Run(game.Game, skill: 1, limit: 5);
        InputState.Current.MoveStick(Stick.Left, default);
        var boss = game.Game.Scenes.Find<Boss>()!.Need<Enemy>();
        var attacks = new AttackList(boss);
        attacks.Want(Ink);
        game.WaitFor(() => attacks.Running is null, limit: 20);
        var player = PlayerFacade.Instance!;
        player.Warp(boss.Transform.ToWorldPoint(new(0, 0, distance)));
        player.Health.HealFully();
        game.WaitFor(() => attacks.IsRunning(Ink), limit: 20);
        return (attacks, player);
    }
}

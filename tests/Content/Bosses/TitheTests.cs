/*
 * Adds to the inherited boss tests one in which the player is put beside the boss during his
 * TriplicateAttack, and both copies have to outlast the next three seconds.
 */
using Torvik.Bosses;
using Torvik.Enemies;
using Torvik.Hero;

namespace Torvik.Content.Bosses.Tests;

public sealed class TitheTests() : BossTests("counting_house", "camp_tithe")
{
    [Fact]
    public void APlayerBesideHimDoesNotStrikeDownHisCopiesBeforeTheyHaveParted()
    {
        using var game = new TestGame();
        Duel.In("counting_house").Run(game.Game, skill: 1, limit: 8);
        InputState.Current.MoveStick(Stick.Left, default);
        var player = PlayerFacade.Instance!;
        player.Hittable.SetInvincibility(true);
        var tithe = game.Game.Scenes.Find<Boss>()!.Need<Enemy>();
        tithe.Health.SetPercent(.65f);
        var attacks = new AttackList(tithe);

        game.WaitFor(() => attacks.Running is TriplicateAttack, limit: 30);
        player.Warp(tithe.Transform.Position + new Vector3(0, 0, 2.5f));
        game.RunFor(3);

        var copies = game.Game.Scenes.FindAll<TitheCopy>();
        // A copy counts only when it is there and has finished flying, so one that was struck down
        // or is still on its way fails the test.
        Assert.Equal(2, copies.Count(static copy => copy is { IsThere: true, IsFlying: false }));
    }
}

/*
 * Adds to the inherited boss tests one about frost: no attack field may be shown at the moment the
 * player thaws.
 */
using Torvik.Bosses;
using Torvik.Enemies;
using Torvik.Enemies.Attacks;
using Torvik.Hero;
using Torvik.Hero.Reactions;

namespace Torvik.Content.Bosses.Tests;

public sealed class RimeTests() : BossTests("cold_floor", "camp_rime")
{
    [Fact]
    public void SheWaitsWithTheNextBlowUntilAFrozenPlayerCanStepAside()
    {
        using var game = new TestGame();
        Duel.In("cold_floor").Run(game.Game, skill: 1, limit: 8);
        InputState.Current.MoveStick(Stick.Left, default);
        var frost = PlayerFacade.Instance!.GameObject.GetInChildren<PlayerFreezeHandler>()!;
        var attacks = new AttackList(game.Game.Scenes.Find<Boss>()!.Need<Enemy>());

        // Freezing between two attacks keeps a field of an earlier attack out of the check.
        game.WaitFor(() => attacks.Running is null, limit: 10);
        frost.Freeze();
        game.WaitFor(() => !frost.IsFrozen, limit: 4);
        Assert.False(AttackField.IsAnyShown);

        // Without this wait a boss who had stopped attacking would pass as well.
        game.WaitFor(static () => AttackField.IsAnyShown, limit: 2);
    }
}

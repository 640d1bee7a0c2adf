/*
 * Checks in two caves that a player whom the first blow of a blow attack has hit can walk out of
 * the next one. A duel brings the game into the fight, an AttackList asks for the attack by its
 * movement, and the player is put in front of the boss to take the hit before the stick moves him
 * away.
 */
using Torvik.Bosses;
using Torvik.Enemies;
using Torvik.Enemies.Specials;
using Torvik.Hero;

namespace Torvik.Content.Bosses.Tests;

public sealed class FurtherBlowTests
{
    [Theory]
    [InlineData("counting_house", "Catch")]
    [InlineData("old_crown", "Punch")]
    public void PlayersWhoAreStruckOnceGetAwayFromTheNextBlow(string cave, string movement)
    {
        const float SecondsToReact = .25f;

        using var game = new TestGame();
        Duel.In(cave).Run(game.Game, skill: 1, limit: 8);
        InputState.Current.MoveStick(Stick.Left, default);
        var player = PlayerFacade.Instance!;
        player.Health.HealFully();
        var boss = game.Game.Scenes.Find<Boss>()!.Need<Enemy>();
        // Then it hurries most.
        boss.Health.SetPercent(.3f);
        boss.Health.IsSpared = true;
        var attacks = new AttackList(boss);
        game.WaitFor(() => attacks.Running is null, limit: 20);
        // Last takes the highest index among the attacks that share the movement, and throws if
        // there is none.
        attacks.Want(
            Enumerable
                .Range(0, attacks.Count)
                .Last(i => attacks.AttackOf(i) is BlowAttack blow && blow.Movement == movement)
        );
        game.WaitFor(() => attacks.Running is BlowAttack, limit: 20);
        player.Warp(boss.Transform.Position + boss.Transform.Forward * 3);
        var blows = 0;
        player.Hittable.HitInfoEvent += _ => blows++;

        game.WaitFor(() => blows > 0, limit: 2);
        game.RunFor(SecondsToReact);
        // Flattened to the ground and one long, so world X and Z can serve as the stick's two
        // axes.
        var way = (player.Transform.Position - boss.Transform.Position).Flat().Normalized();
        InputState.Current.MoveStick(Stick.Left, new(way.X, way.Z));
        game.WaitFor(() => attacks.Running is not BlowAttack, limit: 5);

        // The one is the hit awaited above; another before the attack ends would make it two.
        Assert.Equal(1, blows);
    }
}

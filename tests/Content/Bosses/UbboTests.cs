/*
 * Adds three tests of single attacks to the inherited boss tests. Each lets a duel run for up to
 * eight seconds, spares the boss, asks an AttackList for one attack by name and waits until it
 * shows. Then it warps the player and judges by hit events or by the surface of the boss's body.
 */
using Torvik.Bosses;
using Torvik.Enemies;
using Torvik.Enemies.Specials;
using Torvik.Hero;

namespace Torvik.Content.Bosses.Tests;

public sealed class UbboTests() : BossTests("old_crown", "camp_ubbo")
{
    [Fact]
    public void PlayersWhomHisFistHasStruckGetAwayFromTheNextBlow()
    {
        const float SecondsToReact = .25f;

        using var game = new TestGame();
        Duel.In("old_crown").Run(game.Game, skill: 1, limit: 8);
        InputState.Current.MoveStick(Stick.Left, default);
        var player = PlayerFacade.Instance!;
        player.Health.HealFully();
        var ubbo = game.Game.Scenes.Find<Boss>()!.Need<Enemy>();
        // Then he hurries most.
        ubbo.Health.SetPercent(.3f);
        ubbo.Health.IsSpared = true;
        var attacks = new AttackList(ubbo);
        game.WaitFor(() => attacks.Running is null, limit: 20);
        // The name of the attack is searched for the type's name, and the highest matching index
        // wins. Last throws when nothing matches, so a boss without such an attack fails here and
        // not in a later wait.
        attacks.Want(Enumerable.Range(0, attacks.Count).Last(i => attacks.NameOf(i).Contains(nameof(BlowAttack))));
        game.WaitFor(() => attacks.Running is BlowAttack, limit: 20);
        player.Warp(ubbo.Transform.Position + ubbo.Transform.Forward * 3);
        var blows = 0;
        // Counting begins after the warp, so hits from the duel are left out.
        player.Hittable.HitInfoEvent += _ => blows++;

        game.WaitFor(() => blows > 0, limit: 2);
        game.RunFor(SecondsToReact);
        var way = (player.Transform.Position - ubbo.Transform.Position).Flat().Normalized();
        // The stick is held until the attack is over, so the player keeps walking away from where
        // he was struck.
        InputState.Current.MoveStick(Stick.Left, new(way.X, way.Z));
        game.WaitFor(() => attacks.Running is not BlowAttack, limit: 5);

        Assert.Equal(1, blows);
    }

    [Fact]
    public void HisHandsTouchAPlayerWhoStandsStillInFrontOfHim()
    {
        using var game = new TestGame();
        Duel.In("old_crown").Run(game.Game, skill: 1, limit: 8);
        InputState.Current.MoveStick(Stick.Left, default);
        var player = PlayerFacade.Instance!;
        player.Hittable.SetInvincibility(true);
        var ubbo = game.Game.Scenes.Find<Boss>()!.Need<Enemy>();
        ubbo.Health.IsSpared = true;
        var attacks = new AttackList(ubbo);
        // First takes the lowest matching index, unlike the other two tests.
        attacks.Want(Enumerable.Range(0, attacks.Count).First(i => attacks.NameOf(i).Contains(nameof(OrbitAttack))));

        game.WaitFor(() => attacks.Running is OrbitAttack, limit: 30);
        player.Warp(ubbo.Transform.Position + ubbo.Transform.Forward * 3);
        var touches = 0;
        // The player is invincible, so his health would not show a touch; the hit event does.
        player.Hittable.HitInfoEvent += _ => touches++;
        game.WaitFor(() => attacks.Running is not OrbitAttack, limit: 15);

        Assert.True(touches > 0);
    }

    [Fact]
    public void APlayerWhoLeavesWhileHeIsDustFindsHimWhole()
    {
        using var game = new TestGame();
        Duel.In("old_crown").Run(game.Game, skill: 1, limit: 8);
        var player = PlayerFacade.Instance!;
        player.Hittable.SetInvincibility(true);
        var ubbo = game.Game.Scenes.Find<Boss>()!.Need<Enemy>();
        ubbo.Health.IsSpared = true;
        var attacks = new AttackList(ubbo);
        attacks.Want(Enumerable.Range(0, attacks.Count).Last(i => attacks.NameOf(i).Contains(nameof(DissolveAttack))));
        var body = ubbo.Need<SkinnedRenderer>();

        // The pattern also fails while Surface is null, so the wait ends only when the body has a
        // surface of its own that is fully dissolved.
        game.WaitFor(() => body.Surface is { Dissolve: 1 }, limit: 30);
        // 80 metres back along Z, in the middle of the attack, so that it is broken off.
        player.Warp(player.Transform.Position - new Vector3(0, 0, 80));
        game.WaitFor(() => ubbo.CurrentState != Enemy.State.Attack, limit: 10);
        // Null means that the dissolving surface is gone from the body; one left behind would keep
        // him dust.
        Assert.Null(body.Surface);
    }
}

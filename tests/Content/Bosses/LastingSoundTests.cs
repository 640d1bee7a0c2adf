/*
 * Checks that the sound of a lasting attack plays on while the attack does and ends after the boss
 * has died. A SoundLog takes the place of the audio output, and the test asks it for the names
 * that are playing. The steps depend on their order: the attack has to begin afresh before the
 * player is placed and the clip awaited.
 */
using Torvik.Bosses;
using Torvik.Enemies;
using Torvik.Hero;

namespace Torvik.Content.Bosses.Tests;

public sealed class LastingSoundTests
{
    /// <summary>The sound also stops soon after the boss has fallen.</summary>
    [Theory]
    [InlineData("penthouse", "StreamAttack", "fireball")]
    [InlineData("cold_floor", "SweepAttack", "wings")]
    [InlineData("cistern", "StreamAttack", "ink_stream")]
    [InlineData("drains", "SwallowAttack", "sump_breath")]
    public void WhatPoursOrBlowsIsHeardAsLongAsItLasts(string cave, string attack, string clip)
    {
        using var game = new TestGame();
        var log = new SoundLog();
        game.Game.Audio.Output = log;
        Duel.In(cave).Run(game.Game, skill: 1, limit: 12);
        InputState.Current.MoveStick(Stick.Left, default);
        var player = PlayerFacade.Instance!;
        player.Hittable.SetInvincibility(true);
        var boss = game.Game.Scenes.Find<Boss>()!.Need<Enemy>();
        boss.Health.HealFully();
        var all = new AttackList(boss);
        var wanted = Enumerable.Range(0, all.Count).First(one => all.NameOf(one).Contains(attack));
        all.Want(wanted);
        // If the attack is already under way, its end is awaited first, so the next wait catches a
        // beginning.
        game.WaitFor(() => !all.IsRunning(wanted), limit: 10);
        game.WaitFor(() => all.IsRunning(wanted), limit: 60);
        // A player who stood nearer would be swallowed at once.
        player.Warp(boss.Transform.Position - new Vector3(0, 0, 11));
        game.WaitFor(IsHeard, limit: 3);

        game.RunFor(1.2f);
        Assert.True(IsHeard());
        boss.Health.Kill();
        game.RunFor(1.3f);
        Assert.False(IsHeard());

        // Compares only the start of the name, so a clip with a suffix counts too.
        bool IsHeard() => log.Playing.Any(name => name.StartsWith(clip));
    }
}

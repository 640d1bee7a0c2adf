/*
 * Holds the checks that each derived class runs against its own boss, named by floor and hall.
 * Some let a Duel play the fight, or only its opening before they take the player over. The others
 * hand a temporary folder to a WhimsicalPlayer or to BreakOffs, which leave the fight in various
 * ways and report what went wrong as text.
 */
using Torvik.Bosses;
using Torvik.Content.Enemies.Tests;
using Torvik.Content.Skills;
using Torvik.Content.Texts;
using Torvik.Enemies;
using Torvik.Hero;

namespace Torvik.Content.Bosses.Tests;

/// <summary>What must be true of every boss. The tests of each boss derive from it.</summary>
/// <param name="cave">The id of the boss's floor.</param>
/// <param name="court">The name of the object that is the boss's hall.</param>
public abstract class BossTests(string cave, string court)
{
    private const int StrongWeapon = 30;

    [Theory]
    [InlineData(.2f)]
    [InlineData(1)]
    public void AFightEndsInTimeAndNobodyIsHeldForLong(float skill)
    {
        using var game = new TestGame();

        var result = Duel.In(cave).Run(game.Game, skill);

        // The lower bound fails a boss that falls within 15 seconds; the result itself is the
        // message, so a failure shows which limit was broken.
        Assert.True(result is { IsOver: true, Seconds: > 15, LongestHeld: < 7 }, result.ToString());
    }

    [Fact]
    public void ItsFirstWordsCanBeReadToTheirEnd()
    {
        const float SecondsToNotice = 1.2f;
        const float LettersPerSecond = 20;

        using var game = new TestGame();
        new TextStart().BeforeFirstScene();
        var said = new Dictionary<string, float>();
        game.Game.FrameStarted += () =>
        {
            // A text gets its entry only before the cutscene is done, which keeps out what is
            // first said in the fight. Once it has one, its time goes on counting, so words that
            // outlast the introduction get their full time.
            if (
                game.Game.Scenes.Find<Boss>() is { } boss
                && boss.GetInChildren<BossVoice>()?.Bubble is { IsShown: true, Text.LocalizedText: var text }
                && (!boss.IsCutsceneDone || said.ContainsKey(text))
            )
                said[text] = said.GetValueOrDefault(text) + Time.Delta;
        };

        Duel.In(cave).Run(game.Game, skill: 1, limit: 12);

        // The words before these may be interrupted.
        var (words, seconds) = said.Last();
        // A text of 40 characters has to stay for more than 1.2 + 40 / 20 = 3.2 seconds.
        Assert.True(seconds > SecondsToNotice + words.Length / LettersPerSecond, $"{seconds:0.0} s for '{words}'");
    }

    [Fact]
    public void NobodyIsSafeWhoStandsAtTheDoor()
    {
        const float Door = 15;

        using var game = new TestGame();
        Duel.In(cave).Run(game.Game, skill: 1, limit: 25);
        InputState.Current.MoveStick(Stick.Left, default);
        var player = PlayerFacade.Instance!;
        // A hold left over from the duel has to end first, so that the warp doesn't happen in the
        // middle of it.
        game.WaitFor(() => !player.Control.IsLocked, limit: 10);
        player.Warp(game.Game.Scenes.FindByName(court)!.Transform.Position - new Vector3(0, 0, Door));
        // The wait below ends at the first loss of health, so wounds from the duel must be gone
        // before it starts.
        player.Health.HealFully();

        game.WaitFor(() => !player.Health.IsFull, limit: 40);
    }

    [Fact]
    public void WhatSkillsLeaveBehindWorksOnItForAWhile()
    {
        using var game = new TestGame();
        Duel.In(cave).Run(game.Game, skill: 1, limit: 5);
        InputState.Current.MoveStick(Stick.Left, default);
        var boss = game.Game.Scenes.Find<Boss>()!.Need<Enemy>();
        // Taken before the effects are added, as all later comparisons need the untouched values.
        var (health, damage, speed) = (boss.Health.CurrentValue, boss.Damage, boss.Agent.Speed);
        PlayerFacade.Instance!.Hittable.SetInvincibility(true);
        boss.Health.IsSpared = true;

        foreach (var effect in new[] { Aftermath.Scald(1), Aftermath.RingingEars(1), Aftermath.WobblyKnees(1) })
            boss.Health.AddEffect(effect);
        game.RunFor(1.1f);

        Assert.True(boss.Health.CurrentValue < health && boss.Damage < damage);
        Assert.Equal(speed * .6f, boss.Agent.Speed, .01f);
        game.RunFor(3);
        // About four seconds after the effects began, damage and speed must be back exactly.
        // Health is left out, since what was lost needn't return.
        Assert.Equal((damage, speed), (boss.Damage, boss.Agent.Speed));
    }

    [Theory]
    [InlineData(1, Whim.StepOut, Whim.OpenMap, Whim.Faint)]
    [InlineData(2, Whim.GoHome, Whim.CloseProgram, Whim.StayAway)]
    public void APlayerWhoBreaksOffCanWinLaterAndGetsThePrizeOnce(int seed, params Whim[] whims) =>
        Play(seed, player => player.Fight(whims));

    [Fact]
    public void APlayerWhoLeavesWhileItFallsFindsThePrizeLater() =>
        Play(seed: 1, static player => player.WinAnd(Whim.CloseProgram));

    [Fact]
    public void NothingStaysOfAnyAttackThatIsBrokenOff()
    {
        var folder = Directory.CreateTempSubdirectory("boss-");
        try
        {
            using var breakOffs = new BreakOffs(folder.FullName, cave, court);

            // With one moment and one way, each attack is broken off once, 1.2 seconds in, and the
            // ways take turns: the first attack gets Faint, the second StepOut, the sixth Faint
            // again. Entrance and victory are tried with Faint only.
            var faults = breakOffs.Run(moments: [1.2f], ways: 1);

            Assert.None(faults);
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }

    private void Play(int seed, Func<WhimsicalPlayer, string?> play)
    {
        var folder = Directory.CreateTempSubdirectory("boss-");
        try
        {
            // Declared inside the try block, so it is disposed before the finally block deletes
            // its folder.
            using var player = new WhimsicalPlayer(folder.FullName, cave, court, seed);
            player.Open();
            Fighter.Arm(StrongWeapon);

            var fault = play(player);

            // Null means that all went well; otherwise the text says what failed and becomes the
            // message.
            Assert.True(fault is null, fault);
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }
}

/*
 * Checks when an Animator raises clip events and changes state, whatever the length of a frame.
 * AddAnimator gives a test the animator and an EventLog; the events of a clip call the log's
 * methods, which store a name with Time.Now. The test then advances the game and compares the log
 * with moments computed from the clips' own times. Through the log's Then, a test can also act on
 * the animator from inside an event. Theories fed by FrameRates repeat the same check from 4 to
 * 144 frames a second.
 */
namespace Engine.Tests;

public sealed class AnimatorTimeTests
{
    private static readonly AnimBool Go = new("Go");
    private static readonly AnimFloat Pace = new("Pace", 1);

    /// <summary>
    /// The hits of this loop are due at .3 + .8 * i seconds of clip time, and the counts in the
    /// tests below follow from that.
    /// </summary>
    private static readonly Clip Strike = new Clip("Strike", .8f, loop: true)
        .On(0, "Begin")
        .On(.3f, "Hit")
        .On(.8f, "End");

    [Theory, ClassData(typeof(FrameRates))]
    public void ALoopRaisesEachEventOnceATurnInTheFirstFrameThatReachesIt(float frame)
    {
        using var game = new TestGame();
        var (_, log) = game.AddAnimator(new() { ["Swing"] = new(Strike) });

        game.Game.RunFor(10, frame);

        // In 10 s, begins fall at 0 to 9.6 (13), hits at .3 to 9.9 (13) and ends at .8 to 9.6
        // (12).
        Assert.Equal((13, 13, 12), (log.Count("begin"), log.Count("hit"), log.Count("end")));
        var hits = log.Events.Where(e => e.Name == "hit").Select(e => e.At).ToArray();
        // The log holds the time of the frame, so a hit may be stamped up to one frame late. The
        // small negative bound only absorbs rounding.
        for (var i = 0; i < hits.Length; i++)
            Assert.InRange(hits[i] - (.3 + .8 * i), -1.1e-4, frame);
    }

    [Theory, ClassData(typeof(FrameRates))]
    public void SpeedsCountAtOnceAndSpeed0StopsEverything(float frame)
    {
        using var game = new TestGame();
        var (animator, log) = game.AddAnimator(new() { ["Swing"] = new(Strike, speed: Pace) });

        // Double speed for 2 s covers 4 s of clip, with hits at .3, 1.1, 1.9, 2.7 and 3.5.
        animator.Set(Pace, 2);
        game.Game.RunFor(2, frame);
        Assert.Equal(5, log.Count("hit"));

        animator.Speed = 0;
        game.Game.RunFor(2, frame);
        Assert.Equal(5, log.Count("hit"));

        // Pace is still 2, so this second covers clip time 4 to 6 and adds the hits at 4.3, 5.1
        // and 5.9.
        animator.Speed = 1;
        game.Game.RunFor(1, frame);
        Assert.Equal(8, log.Count("hit"));

        // Pace and Time.Scale are each set to 0 in turn, with Pace back at 1 for the second, so
        // either must stop the clip by itself.
        animator.Set(Pace, 0);
        game.Game.RunFor(2, frame);
        animator.Set(Pace, 1);
        Time.Scale = 0;
        game.Game.RunFor(2, frame);
        Assert.Equal(8, log.Count("hit"));
    }

    [Theory, ClassData(typeof(FrameRates))]
    public void AChainOfClipsLastsEquallyLongAtEveryFrameRate(float frame)
    {
        using var game = new TestGame();
        // Both chains add up to 1.4 s: .27 + .33 + .8 here, .37 + .44 + .59 below. Time left over
        // in a frame must pass to the next clip, and a fade must not delay it, or the last event
        // comes late.
        var (_, byTransitions) = game.AddAnimator(
            new()
            {
                ["1"] = new(new Clip("1", .27f).On(.27f, "End")) { { When.End, "2" } },
                ["2"] = new(new Clip("2", .33f).On(.33f, "End")) { { When.End, "3", .2f } },
                ["3"] = new(new Clip("3", .8f).On(.8f, "End")),
            }
        );
        var (animator, byCode) = game.AddAnimator(
            new()
            {
                ["1"] = new(new Clip("1", .37f).On(.37f, "Cast", "a")),
                ["2"] = new(new Clip("2", .44f).On(.44f, "Cast", "b")),
                ["3"] = new(new Clip("3", .59f).On(.59f, "Cast", "c")),
            }
        );
        byCode.Then = name =>
        {
            if (name == "a")
                animator.Play("2", fade: .1f);
            if (name == "b")
                animator.Play("3", fadePart: .1f);
        };

        game.Game.RunFor(3, frame);

        Assert.Equal("end end end", byTransitions.Names);
        Assert.Equal("a b c", byCode.Names);
        Assert.InRange(byTransitions.Events[2].At, 1.3998, 1.4 + frame);
        Assert.InRange(byCode.Events[2].At, 1.3998, 1.4 + frame);
    }

    [Theory, ClassData(typeof(FrameRates))]
    public void RootMotionEndsWhereTheClipSays(float frame)
    {
        using var game = new TestGame();
        // The last place is measured from the start and not along the turned body. Adding the
        // final (2, 0, 0) along the body after its 90 degree turn would lead back to (5, 0, 5).
        var roll = new Clip("Roll", .6f).Travel((0, default, 0), (.3f, new(0, 0, 2), 90), (.6f, new(2, 0, 2), 90));
        var (animator, _) = game.AddAnimator(new() { ["Roll"] = new(roll) });
        animator.RootMotion = true;
        animator.Transform.Position = new(5, 0, 5);

        game.Game.RunFor(1, frame);

        Assert.Equal(0, Vector3.Distance(new(7, 0, 7), animator.Transform.Position), 1e-4f);
        Assert.Equal(1, animator.Transform.Forward.X, 1e-4f);
    }

    [Fact]
    public void WhatWasDueBeforeADecisionStillHappens()
    {
        using var game = new TestGame();
        var swing = new Clip("Swing", .5f).On(.45f, "Hit").On(.5f, "End");
        var (animator, log) = game.AddAnimator(
            new()
            {
                ["Swing"] = new(swing) { { Go, "Idle" } },
                ["Idle"] = new(),
            }
        );

        game.Step(.4f);
        animator.Set(Go, true);
        // This frame spans .4 to .6, so the events at .45 and .5 come first, although Go was set
        // before it began.
        game.Step(.2f);

        Assert.Equal(("hit end", "Idle"), (log.Names, animator.State));
    }

    [Fact]
    public void AnEventChangesTheCourseAtItsOwnMoment()
    {
        using var game = new TestGame();
        var (animator, log) = game.AddAnimator(
            new()
            {
                ["Swing"] = new(new Clip("Swing", 1, loop: true).On(.2f, "Hit").On(.6f, "Hit")) { { Go, "Rest" } },
                ["Rest"] = new(new Clip("Rest", .3f).On(.3f, "End")),
            }
        );
        // Go is set inside the event, so the state changes at .2 within the frame. Rest then ends
        // at .5, and the hit at .6 is not raised.
        log.Then = _ => animator.Set(Go, true);

        game.Step(.6f); // one long frame: the hit at 0.2 s, then the rest until 0.5 s

        Assert.Equal(("hit end", "Rest"), (log.Names, animator.State));
    }

    [Fact]
    public void AHitStopFreezesOnTheHit()
    {
        using var game = new TestGame();
        var (animator, log) = game.AddAnimator(new() { ["Swing"] = new(Strike) });
        log.Then = name =>
        {
            if (name == "hit")
                animator.Speed = 0;
        };

        game.Game.RunFor(1, .1f);

        // The phase is a fraction of the length, here .3 / .8 = .375. The count below shows that
        // standing on the hit does not raise it again.
        Assert.Equal(.3f, animator.PhaseOf() * .8f, 1e-5f);
        Assert.Equal(1, log.Count("hit"));
    }

    [Fact]
    public void AnHourOfFramesDriftsByNothing()
    {
        using var game = new TestGame();
        var (_, log) = game.AddAnimator(new() { ["Swing"] = new(Strike) });

        game.Game.RunFor(3600, 1 / 30f);

        // Time.Now stands in for 3600 because the summed frames need not give it exactly. At 3600
        // this is (int)4499.6 + 1 = 4500.
        Assert.Equal((int)((Time.Now - .3) / .8) + 1, log.Count("hit"));
    }

    [Fact]
    public void AnUnscaledAnimatorRunsInAPausedGame()
    {
        using var game = new TestGame();
        var (animator, log) = game.AddAnimator(new() { ["Swing"] = new(Strike) });
        animator.Unscaled = true;
        Time.Scale = 0;

        game.RunFor(1);

        Assert.Equal(1, log.Count("hit"));
    }

    [Fact]
    public void ManyAnimatorsMakeNoGarbage()
    {
        using var game = new TestGame();
        var controller = new AnimatorController
        {
            ["Move"] = new(
                Blend.Line(Pace, (0, Strike), (1, new Clip("Walk", .5f, (pose, phase) => pose.Pos.Y = phase)))
            )
            {
                { When.End, "Swing" },
            },
            ["Swing"] = new(Strike.K(.4f, E.IO, (J.Chest, 10, 0, 0))) { { When.End, "Move", .2f } },
        };
        var animators = new Animator[20];
        for (var i = 0; i < animators.Length; i++)
        {
            (animators[i], var log) = game.AddAnimator(controller);
            animators[i].Rig = new Rig((J.Chest, 0, 1, 0));
            // Room is reserved up front, since a growing list would count as garbage of the
            // animator.
            log.Events.EnsureCapacity(4000);
        }
        void Play(int frames)
        {
            for (var i = 0; i < frames; i++)
            {
                game.Step();
                foreach (var animator in animators)
                    _ = animator.Joints;
            }
        }
        // These frames run before the measurement so that what is allocated only at the start is
        // not counted. The states lead to each other at their ends, so transitions and a fade are
        // covered too.
        Play(600);

        Assert.Equal(0, Garbage.Of(() => Play(300)));
    }
}

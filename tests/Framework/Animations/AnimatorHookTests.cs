/*
 * Drives an animator between the states Rest and Work and checks that the hooks on entering, on
 * each frame and on leaving set its parameters, and that clip events reach the listeners. The
 * trigger Next switches in both directions. The listeners sit on the same object as the animator,
 * and the particle systems are on its children.
 */
namespace Velmora.Tests;

public sealed class AnimatorHookTests
{
    private static readonly AnimBool Resting = new("Resting", first: true);
    private static readonly AnimInt Kind = new("Kind");
    private static readonly AnimFloat Seconds = new("Seconds");
    private static readonly AnimTrigger Next = new("Next");

    [Fact]
    public void StatesKeepTheirParametersAndClipsReachTheListeners()
    {
        using var game = new TestGame();
        var (busy, kind, timer) = (
            new AnimatorBoolParamChanger(Resting, makeTrueOnEnter: false),
            new AnimatorRandomIntParam(Kind, 1, 3),
            new AnimatorTimerParamBehaviour(Seconds)
        );
        var clip = new Clip("Work", 1).On(.5f, "OnAnimationEffect", 7).On(.9f, "OnAnimationFinished");
        var animator = new Animator
        {
            Controller = new()
            {
                Parameters = { Resting, Kind, Seconds },
                ["Rest"] = new(new Clip("Rest", 1), enter: kind.Enter, exit: AnimationCompletedBehaviour.Exit)
                {
                    { Next, "Work" },
                },
                ["Work"] = new(clip, enter: StartWork, frame: timer.Frame, exit: busy.Exit) { { Next, "Rest" } },
            },
        };
        // Neither system starts by itself, so one that plays was started by the listener.
        var (first, last) = (new ParticleSystem { PlaysAtOnce = false }, new ParticleSystem { PlaysAtOnce = false });
        var finished = 0;
        game.Add(
            new GameObject("Worker")
            {
                animator,
                new GameObject("First") { first },
                new GameObject("Last") { last },
                new AnimationEffectListener { Effects = [first, last] },
                new AnimationCompletedListener { AnimationFinished = { () => finished++ } },
            }
        );
        game.Step();
        // The upper bound 3 is left out of the draw.
        Assert.InRange(animator.Get(Kind), 1, 2);

        animator.Fire(Next);
        game.Step();
        // This first call comes from Rest's exit hook, as Work's clip has not yet reached its
        // event at .9.
        Assert.Equal(1, finished);
        // Long enough to pass the events at .5 and .9, but short of the clip's full second.
        game.RunFor(.96f);
        Assert.False(animator.Is(Resting));
        Assert.Equal(.95f, animator.Get(Seconds), .06f);
        // The effect number 7 is beyond the list of two, so the last effect plays. The event at .9
        // raises the count to 2.
        Assert.Equal((false, true, 2), (first.IsPlaying, last.IsPlaying, finished));

        animator.Fire(Next);
        game.RunFor(.2f);
        // Leaving Work sets back what entering it had cleared.
        Assert.True(animator.Is(Resting));

        // Joins two hooks into the one delegate that Work takes for entering.
        void StartWork(Animator worker)
        {
            busy.Enter(worker);
            timer.Enter(worker);
        }
    }
}

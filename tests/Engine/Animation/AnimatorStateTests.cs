/*
 * Checks how an Animator moves through the states of an AnimatorController, with its transitions,
 * triggers, hooks, layers and culling, and which events its clips raise. A test builds a
 * controller, AddAnimator puts it on an object beside an EventLog, and the test sets parameters or
 * plays states between steps of the game. It then compares the current state with the log, whose
 * Names list the events in the order they came. Many times are chosen to lie shortly before and
 * after the moment at which something has to happen.
 */
namespace Engine.Tests;

public sealed class AnimatorStateTests
{
    /// <summary>
    /// The tests share these keys; the values are set and read on an animator.
    /// </summary>
    private static readonly AnimBool Go = new("Go");
    private static readonly AnimBool Dead = new("Dead");
    private static readonly AnimTrigger Pull = new("Pull");
    private static readonly AnimFloat Pace = new("Pace", 1);

    /// <summary>
    /// Begin and End are at the two ends of the loop, so a full turn of .8 s raises begin, hit and
    /// end once each.
    /// </summary>
    private static readonly Clip Strike = new Clip("Strike", .8f, loop: true)
        .On(0, "Begin")
        .On(.3f, "Hit")
        .On(.8f, "End");

    /// <summary>
    /// Swing is left after about .25 s with a fade of .5 s, so its clip would pass the Hit at .5 s
    /// while it fades. The log has to stay empty, and Idle counts as the state from the start of
    /// the fade. Three frame lengths show that this doesn't depend on the rate.
    /// </summary>
    [Theory]
    [InlineData(1 / 10f)]
    [InlineData(1 / 60f)]
    [InlineData(1 / 144f)]
    public void AStateThatFadesOutIsSilentAndNoLongerCurrent(float frame)
    {
        using var game = new TestGame();
        var swing = new Clip("Swing", 1).On(.5f, "Hit").On(1, "End");
        var (animator, log) = game.AddAnimator(
            new()
            {
                ["Idle"] = new() { { Go, "Swing" } },
                ["Swing"] = new(swing) { { !Go, "Idle", .5f } },
            }
        );
        animator.Set(Go, true);
        game.Step(frame);
        Assert.Equal("Swing", animator.State);

        game.Game.RunFor(.25f, frame);
        animator.Set(Go, false);
        game.Step(frame);
        Assert.Equal(("Idle", true), (animator.State, animator.IsFading()));

        game.Game.RunFor(2, frame);
        Assert.Equal(("", false), (log.Names, animator.IsFading()));
    }

    /// <summary>
    /// After 1 s the loop is .2 s into its second turn, which ends at 1.6 s. Go is off from then
    /// on, but at 1.5 s Swing still runs, and at 1.7 s it has been left. The second End is raised
    /// before the state goes.
    /// </summary>
    [Fact]
    public void ALoopIsLeftAtTheEndOfItsTurn()
    {
        using var game = new TestGame();
        var (animator, log) = game.AddAnimator(
            new()
            {
                ["Swing"] = new(Strike) { { When.End & !Go, "Idle", .1f } },
                ["Idle"] = new(),
            }
        );
        animator.Set(Go, true);
        game.Game.RunFor(1, .05f);
        animator.Set(Go, false);

        game.Game.RunFor(.5f, .05f);
        Assert.Equal("Swing", animator.State);
        game.Game.RunFor(.2f, .05f);
        Assert.Equal(("Idle", 2), (animator.State, log.Count("end")));
    }

    /// <summary>
    /// When.After counts in lengths of the clip: .5 * .8 s = .4 s. The step of .3 s ends at .69 s,
    /// so Rest gets the remaining .29 s and reaches its event at .2 s in the same frame. Hit at .3
    /// s still comes first, and End at .8 s is not reached.
    /// </summary>
    [Fact]
    public void ATransitionCanWaitForAPartOfTheClip()
    {
        using var game = new TestGame();
        var (animator, log) = game.AddAnimator(
            new()
            {
                ["Swing"] = new(Strike) { { When.After(.5f), "Rest" } },
                ["Rest"] = new(new Clip("Rest", .2f).On(.2f, "Cast", "rested")),
            }
        );

        game.Step(.39f);
        Assert.Equal("Swing", animator.State);
        game.Step(.3f); // left at 0.4 s, so 0.6 s is within this frame

        Assert.Equal(("Rest", "begin hit rested"), (animator.State, log.Names));
    }

    /// <summary>Before, a figure that should cheer six times did so only once.</summary>
    [Fact]
    public void ATransitionCanWaitForSeveralTurns()
    {
        // Cheer lasts 2.5 * .2 = .5 s and Rest 3 * .2 = .6 s, so the changes are due at .5 s and
        // 1.1 s. The checks are at .45, .55, 1.05 and 1.15 s.
        using var game = new TestGame();
        var (animator, _) = game.AddAnimator(
            new()
            {
                ["Cheer"] = new(new Clip("Cheer", .2f, loop: true)) { { When.After(2.5f), "Rest" } },
                ["Rest"] = new(new Clip("Rest", .2f, loop: true)) { { When.After(3), "Cheer" } },
            }
        );

        game.RunFor(.45f);
        Assert.Equal("Cheer", animator.State);
        game.RunFor(.1f);
        Assert.Equal("Rest", animator.State);
        game.RunFor(.5f);
        Assert.Equal("Rest", animator.State);
        game.RunFor(.1f);
        Assert.Equal("Cheer", animator.State);
    }

    [Fact]
    public void ATriggerWaitsUntilATransitionUsesItUp()
    {
        using var game = new TestGame();
        var (animator, _) = game.AddAnimator(
            new()
            {
                ["A"] = new(Strike) { { Pull, "B" } },
                ["B"] = new(new Clip("B", .2f)) { { When.End, "A" } },
            }
        );
        game.Step();

        // The transition from A to B takes the trigger with it, so it is no longer set afterwards.
        animator.Fire(Pull);
        game.Step();
        Assert.Equal(("B", false), (animator.State, animator.Is(Pull)));

        // The name reaches the same trigger as Pull. B has no transition for it, so it stays set
        // until UnfireAll.
        animator.Fire("Pull");
        game.Step();
        Assert.Equal(("B", true), (animator.State, animator.Is(Pull)));

        animator.UnfireAll();
        game.RunFor(.5f);
        Assert.Equal("A", animator.State);
    }

    /// <summary>
    /// The entries under Any are tried in their order. While stun and turbo are both set, Stun has
    /// to stay, although turbo would lead on to Turbo. Once stun is off, Turbo follows within a
    /// single step.
    /// </summary>
    [Fact]
    public void OfFlagsThatAreSetTogetherTheFirstWinsAndStays()
    {
        using var game = new TestGame();
        AnimBool stun = new("stun");
        AnimBool turbo = new("turbo");
        AnimTrigger hurt = new("hurt");
        var (animator, _) = game.AddAnimator(
            new()
            {
                ["Move"] = new(),
                ["Stun"] = new() { { !stun, "Move" } },
                ["Turbo"] = new() { { !turbo, "Move" } },
                ["Hurt"] = new(new Clip("Hurt", .5f)) { { When.End, "Move" } },
                ["Dead"] = new(),
                Any =
                {
                    { stun, "Stun" },
                    { turbo, "Turbo" },
                    { hurt, "Hurt" },
                    { Dead, "Dead" },
                },
            }
        );

        animator.Set(turbo, true);
        game.Step();
        animator.Set(stun, true);
        game.RunFor(.2f);
        Assert.Equal("Stun", animator.State);
        animator.Set(stun, false);
        game.Step();
        Assert.Equal("Turbo", animator.State);

        // A trigger for the state that is current already is used up, and doesn't hold up others.
        animator.Set(turbo, false);
        animator.Fire(hurt);
        game.Step();
        animator.Fire(hurt);
        game.Step();
        Assert.Equal(("Hurt", false), (animator.State, animator.Is(hurt)));
        // Dead is listed after hurt, so it gets its turn only if the second hurt is out of the
        // way.
        animator.Set(Dead, true);
        game.Step();
        Assert.Equal("Dead", animator.State);
    }

    /// <summary>
    /// B plays C from its own enter hook, so B is left again before the step ends, with its exit
    /// told before the enter of C. In the frame in which A is left, its frame hook is not called.
    /// </summary>
    [Fact]
    public void HooksTellEveryEnteredStateOnceAndMayGoOn()
    {
        using var game = new TestGame();
        var told = new List<string>();
        var (animator, _) = game.AddAnimator(
            new()
            {
                ["A"] = new(enter: _ => told.Add("+A"), frame: _ => told.Add("A"), exit: _ => told.Add("-A"))
                {
                    { Go, "B" },
                },
                ["B"] = new(
                    enter: a =>
                    {
                        told.Add("+B");
                        a.Play("C");
                    },
                    exit: _ => told.Add("-B")
                ),
                ["C"] = new(
                    enter: _ => told.Add("+C"),
                    exit: a =>
                    {
                        told.Add("-C");
                        a.Play("A");
                    }
                ),
            }
        );

        game.Step();
        game.Step();
        animator.Set(Go, true);
        game.Step();
        Assert.Equal("+A A A -A +B -B +C", string.Join(" ", told));

        // On its way to B the exit of C turns to A: B was never entered, so it is never left.
        told.Clear();
        animator.Set(Go, false);
        // Play acts at once, without a step. Go is off by now, so A would not lead on to B by
        // itself.
        animator.Play("B");
        Assert.Equal(("-C +A", "A"), (string.Join(" ", told), animator.State));
    }

    /// <summary>
    /// Switching the object off and on resets the state, the parameters and the speed. KeepState
    /// prevents this, and Rebind resets even then.
    /// </summary>
    [Fact]
    public void ASwitchedOffObjectBeginsItsNextLifeClean()
    {
        using var game = new TestGame();
        var (animator, _) = game.AddAnimator(
            new()
            {
                ["Idle"] = new(Strike) { { Dead, "Death" } },
                ["Death"] = new(new Clip("Death", 1)),
            }
        );
        var left = 0;
        animator.Left += _ => left++;
        animator.Set(Dead, true);
        game.RunFor(.2f);
        animator.Speed = .5f;
        Assert.Equal("Death", animator.State);

        animator.GameObject.Active = false;
        animator.GameObject.Active = true;
        // Left was raised twice: on the way from Idle to Death, and when the object was switched
        // off in Death.
        Assert.Equal(("Idle", false, 1f, 2), (animator.State, animator.Is(Dead), animator.Speed, left));

        // The component alone only pauses,
        animator.Set(Dead, true);
        game.Step();
        animator.Enabled = false;
        game.Step();
        animator.Enabled = true;
        Assert.Equal("Death", animator.State);

        // unless the object had another life meanwhile.
        animator.Enabled = false;
        animator.GameObject.Active = false;
        animator.GameObject.Active = true;
        animator.Enabled = true;
        Assert.Equal("Idle", animator.State);

        animator.KeepState = true;
        animator.Set(Dead, true);
        game.Step();
        animator.GameObject.Active = false;
        animator.GameObject.Active = true;
        Assert.Equal("Death", animator.State);
        animator.Rebind();
        Assert.Equal(("Idle", false), (animator.State, animator.Is(Dead)));
    }

    /// <summary>
    /// With replaces the clip named Strike in a copy of the controller. At .2 s of .8 s the phase
    /// is .25, which the new clip takes over as .4 s of 1.6 s. Its event at .8 s is thus due .4 s
    /// later, between the checks at .38 and .42 s.
    /// </summary>
    [Fact]
    public void OtherClipsKeepTheStep()
    {
        using var game = new TestGame();
        var controller = new AnimatorController { ["Walk"] = new(Strike), ["Other"] = new() };
        var slow = controller.With(("Strike", new Clip("Slow", 1.6f, loop: true).On(.8f, "Cast", "slow")));
        var (animator, log) = game.AddAnimator(controller);
        game.Game.RunFor(.2f, .02f);

        animator.Controller = slow;
        Assert.Equal("Walk", animator.State);
        Assert.Equal(.25f, animator.PhaseOf(), 1e-5f);

        game.Game.RunFor(.38f, .02f);
        Assert.Equal("begin", log.Names);
        game.Game.RunFor(.04f, .02f);
        Assert.Equal("begin slow", log.Names);
    }

    /// <summary>
    /// Layer 1 has no weight at first, so its events are held back. With a weight of .1 they come
    /// in full, and .8 s is one turn, so there is one hit wherever the turn begins.
    /// </summary>
    [Fact]
    public void ALayerWithoutWeightIsSilent()
    {
        using var game = new TestGame();
        var (animator, log) = game.AddAnimator(
            new() { ["Idle"] = new(), Layers = { new("Arms", JointMask.Upper, weight: 0) { ["Swing"] = new(Strike) } } }
        );

        game.RunFor(1);
        Assert.Empty(log.Events);
        animator.SetWeight(1, .1f);
        game.RunFor(.8f);
        Assert.Equal((1, "Swing"), (log.Count("hit"), animator.StateOf(1)));

        // A name can begin with its layer, and from is a phase, not a time. The hash below has no
        // layer in it and still finds the state in layer 1, which starts again at 0.
        animator.Play("Arms.Swing", from: .5f);
        Assert.Equal(.5f, animator.PhaseOf(1), 1e-5f);
        animator.Play(NameId.Hash("Swing"));
        Assert.Equal(0, animator.PhaseOf(1));
    }

    /// <summary>
    /// A switched-off renderer makes the object unseen. Of the three kinds of culling, the first
    /// still moves it and raises events, the second raises events without moving it, and the third
    /// does neither.
    /// </summary>
    [Fact]
    public void AnUnseenAnimatorLeavesOutWhatItsCullingSays()
    {
        using var game = new TestGame();
        var lift = new Clip("Lift", .8f, loop: true)
            .Move(Channel.Position, "", E.Lin, (0, 0, 1, 0), (.8f, 0, 2, 0))
            .On(.3f, "Hit");
        var culled = Enum.GetValues<AnimatorCulling>()
            .Select(culling =>
            {
                var (animator, log) = game.AddAnimator(new() { ["Lift"] = new(lift) });
                animator.Culling = culling;
                animator.GameObject.Add(new MeshRenderer { Enabled = false });
                return (Animator: animator, Log: log);
            })
            .ToArray();

        // At 1 s the clip is .2 s into its second turn: one Hit is past, the next is due at 1.1 s,
        // and the height is 1.25. An object that is not moved stays at 0.
        game.RunFor(1);
        Assert.Equal([1, 1, 0], culled.Select(c => c.Log.Count("hit")));
        Assert.Equal([true, false, false], culled.Select(c => c.Animator.Transform.Position.Y > 1));

        foreach (var (animator, _) in culled)
            animator.Need<MeshRenderer>().Enabled = true;
        // A single step after it is seen again has to bring each object into the range of the
        // clip.
        game.Step();
        Assert.All(culled, c => Assert.InRange(c.Animator.Transform.Position.Y, 1, 2));
    }

    /// <summary>
    /// The log writes a text as it is, whole numbers with n and others with f. The 2 for Half
    /// arrives as f2, so it is converted, and Hit drops a text that it has no use for.
    /// </summary>
    [Fact]
    public void EventsCarryTextAndNumbers()
    {
        using var game = new TestGame();
        var clip = new Clip("A", 1)
            .On(.1f, "Cast", "fire")
            .On(.2f, "Number", 7)
            .On(.3f, "Half", .5f)
            .On(.4f, "Half", 2)
            .On(.5f, "Hit", "not wanted");
        var (_, log) = game.AddAnimator(new() { ["A"] = new(clip) });

        game.RunFor(1);

        Assert.Equal("fire n7 f0.5 f2 hit", log.Names);
    }

    /// <summary>
    /// The clip passes its misspelt event about ten times and the calls run twice, yet each mistake
    /// is reported once. Pace is a declared parameter, so setting it is no error although no
    /// transition uses it.
    /// </summary>
    [Fact]
    public void TypingErrorsAreReportedOnceAndDeclaredParametersAreNot()
    {
        using var game = new TestGame();
        var (animator, _) = game.AddAnimator(new() { ["A"] = new(new Clip("A", .1f, loop: true).On(.05f, "Hti")) });
        game.RunFor(1);
        for (var i = 0; i < 2; i++)
        {
            animator.Play("Daeth");
            animator.Set("Spede", 1);
            animator.Set(Pace, 1);
        }

        Assert.Equal(
            [typeof(MissingMethodException), typeof(KeyNotFoundException), typeof(KeyNotFoundException)],
            game.TakeErrors().Select(error => error.GetType())
        );
        // Mistakes in the setup are thrown directly: an event after the end of its clip, and a
        // transition to a state that doesn't exist.
        Assert.Throws<ArgumentOutOfRangeException>(() => new Clip("short", 1).On(1.2f, "Hit"));
        Assert.Throws<KeyNotFoundException>(() => game.AddAnimator(new() { ["A"] = new() { { Go, "Nowhere" } } }));
    }

    /// <summary>
    /// Both transitions hold at once and take no time, so A and B would hand over to each other
    /// forever within one step. The step has to end with one error.
    /// </summary>
    [Fact]
    public void StatesThatHandOverInCirclesAreReportedInsteadOfHanging()
    {
        using var game = new TestGame();
        var (animator, _) = game.AddAnimator(
            new()
            {
                ["A"] = new() { { When.Always, "B", 0 } },
                ["B"] = new() { { When.Always, "A", 0 } },
            }
        );

        game.Step();

        Assert.IsType<InvalidOperationException>(Assert.Single(game.TakeErrors()));
        animator.GameObject.Destroy();
    }

    /// <summary>
    /// A step of 1 s covers five turns of the clip, so Hit would come five times. The first one
    /// destroys the object, and neither the rest of that step nor the next may raise another.
    /// </summary>
    [Fact]
    public void AnAnimatorDestroyedByItsOwnEventRaisesNoMore()
    {
        using var game = new TestGame();
        var (animator, log) = game.AddAnimator(new() { ["A"] = new(new Clip("A", .2f, loop: true).On(.1f, "Hit")) });
        log.Then = _ => animator.GameObject.Destroy();

        game.Step(1);
        game.Step(1);

        Assert.Equal("hit", log.Names);
    }

    /// <summary>
    /// The controller is the same object in both, but the copy keeps its own time and raises events
    /// on its own log: Hit at .3 s within .5 s.
    /// </summary>
    [Fact]
    public void ACloneSharesTheMachineAndRunsByItself()
    {
        using var game = new TestGame();
        var (animator, _) = game.AddAnimator(new() { ["Swing"] = new(Strike) });

        var copy = animator.GameObject.Clone().Need<Animator>();
        game.RunFor(.5f);

        Assert.Same(animator.Controller, copy.Controller);
        Assert.Equal(1, copy.Need<EventLog>().Count("hit"));
    }
}

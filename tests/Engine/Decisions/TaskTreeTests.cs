/*
 * Runs task trees frame by frame and compares what their leaves did, and in which order, with an
 * expected list. Plant puts a tree into the test's game, Act and Last make leaves that append
 * their names to the shared list _done, and a step of the game lets the planted trees run. Act
 * answers with the given results one after the other, while Last stays running until something
 * ends it and then notes that too.
 */
namespace Engine.Tests;

public sealed class TaskTreeTests : IDisposable
{
    private readonly TestGame _game = new();
    private readonly List<string> _done = [];

    public void Dispose() => _game.Dispose();

    [Fact]
    public void ASequenceStopsAtAFailureAndASelectorAtASuccess()
    {
        var tree = Plant(
            new SelectorTask
            {
                new SequenceTask { Act("look"), Act("reach", TaskResult.Failure), Act("never") },
                new InvertTask { new SequenceTask { Act("hide") } },
                Act("wait", TaskResult.Running, TaskResult.Success),
                Act("never"),
            }
        );

        _game.Step();
        Assert.Equal(TaskResult.Running, tree.Result);
        _game.Step();
        _game.Step();

        // Reach fails, so its sequence does; hide succeeds and is inverted to a failure; wait runs
        // in the first step and succeeds in the second. The third step adds nothing, since the
        // tree has ended.
        Assert.Equal(["look", "reach", "hide", "wait", "wait"], _done);
        Assert.Equal(TaskResult.Success, tree.Result);
    }

    [Fact]
    public void AChangedConditionInterruptsWhatItNoLongerAllows()
    {
        var sees = new Shared<bool>();
        var isHungry = new Shared<bool>();
        Plant(
            new SelectorTask
            {
                new SequenceTask { Aborts = TaskAborts.Both, Children = { new Is(sees), Last("hunt") } },
                new SequenceTask { Aborts = TaskAborts.Own, Children = { new Is(isHungry), Last("eat") } },
                Last("sleep"),
            }
        );

        _game.Step();
        _game.Step();
        isHungry.Value = true; // does not interrupt what comes later: it was not asked for that
        _game.Step();
        sees.Value = true;
        _game.Step();
        _game.Step();
        sees.Value = false;
        _game.Step();
        isHungry.Value = false;
        _game.Step();

        // Hunger leaves sleep alone in the third step, because Own lets a condition interrupt its
        // own branch, not a later one. Both lets sight break off the sleep and lets its loss end
        // the hunt; then hunger, still set, gives eat its turn until it goes too.
        Assert.Equal(
            ["sleep", "sleep", "sleep", "end sleep", "hunt", "hunt", "end hunt", "eat", "end eat", "sleep"],
            _done
        );
    }

    [Fact]
    public void WhatHasFailedIsTriedAgainWhileSomethingLesserRuns()
    {
        var tree = Plant(
            new InterruptSelectorTask
            {
                Act("hunt", TaskResult.Failure, TaskResult.Failure, TaskResult.Running, TaskResult.Success),
                Act("eat", TaskResult.Failure),
                Last("sleep"),
            }
        );

        for (var i = 0; i < 4; i++)
            _game.Step();

        // Steps one and two fall through to sleep. In the third, hunt keeps running, and only then
        // is sleep ended; in the fourth it succeeds.
        Assert.Equal(["hunt", "eat", "sleep", "hunt", "eat", "sleep", "hunt", "end sleep", "hunt"], _done);
        Assert.Equal(TaskResult.Success, tree.Result);
    }

    [Fact]
    public void TheMostUsefulChildRunsUntilAnotherOneIsMoreUseful()
    {
        var fear = new Shared<float>(value: .2f);
        var greed = new Shared<float>(value: .5f);
        var tree = Plant(
            new UtilitySelectorTask
            {
                new Wish(fear) { Last("flee") },
                new Wish(greed) { Act("mine", TaskResult.Running, TaskResult.Running, TaskResult.Failure) },
            }
        );

        _game.Step();
        fear.Value = .9f;
        _game.Step();
        fear.Value = .1f;
        _game.Step();
        _game.Step(); // mining fails, and only fleeing is left however small its use

        // Use decides step by step: .5 against .2 for mine, .9 against .5 for flee, .5 against .1
        // for mine again, which goes on with its second result.
        Assert.Equal(["mine", "flee", "end flee", "mine", "mine", "flee"], _done);
        Assert.Equal(TaskResult.Running, tree.Result);
    }

    [Fact]
    public void EverythingAtOnceEndsWithTheFirstFailureOrTheLastSuccess()
    {
        var good = Plant(new ParallelTask { Act("a"), Act("b", TaskResult.Running, TaskResult.Success) });
        var bad = Plant(new ParallelTask { Last("c"), Act("d", TaskResult.Running, TaskResult.Failure) });

        _game.Step();
        Assert.Equal((TaskResult.Running, TaskResult.Running), (good.Result, bad.Result));
        _game.Step();

        Assert.Equal((TaskResult.Success, TaskResult.Failure), (good.Result, bad.Result));
        // Having succeeded, a is not run again while b goes on. In the other tree the failure of d
        // ends c, which was still running.
        Assert.Equal(["a", "b", "c", "d", "b", "c", "d", "end c"], _done);
    }

    [Fact]
    public void RepeatingTakesAFrameEachTimeAndWaitingItsSeconds()
    {
        var tree = Plant(
            new SequenceTask
            {
                new RepeatTask { Times = 3, Children = { Act("knock") } },
                new WaitTask { Seconds = 1 },
            }
        );

        _game.Step();
        Assert.Single(_done);
        _game.RunFor(.9f);
        // Knocks take one frame each, and the wait starts only after the third, so .9 seconds are
        // not enough for it.
        Assert.Equal(3, _done.Count);
        Assert.Equal(TaskResult.Running, tree.Result);
        _game.RunFor(.2f);
        Assert.Equal(TaskResult.Success, tree.Result);
    }

    [Fact]
    public void AnEndCanBeGivenAnotherResult()
    {
        var tree = Plant(
            new SequenceTask
            {
                new SucceedTask { Act("try", TaskResult.Running, TaskResult.Failure) },
                new InvertTask { new FailTask { Act("look") } },
                new TimeoutTask { Seconds = 1, Children = { Last("dream") } },
                Act("never"),
            }
        );

        _game.RunFor(.9f);
        Assert.Equal(TaskResult.Running, tree.Result);
        _game.RunFor(.2f);

        // The dream does not end by itself; after one second the timeout ends it as a failure, and
        // the sequence stops before its last task.
        Assert.Equal(TaskResult.Failure, tree.Result);
        _done.RemoveAll(static name => name == "dream");
        Assert.Equal(["try", "try", "look", "end dream"], _done);
    }

    [Fact]
    public void ARestClosesABranchOrHoldsItsResultBack()
    {
        Plant(
            new RepeatTask
            {
                new CooldownTask { Seconds = 2, Children = { Act("call", TaskResult.Failure) } },
            }
        );
        var patient = Plant(
            new CooldownTask
            {
                Seconds = 2,
                HoldsResult = true,
                Children = { Act("eat") },
            }
        );

        _game.RunFor(1.9f);
        Assert.Equal(["call", "eat"], _done);
        Assert.Equal(TaskResult.Running, patient.Result);
        _game.RunFor(2.3f);

        // By 4.2 seconds the branch has opened twice more, near 2 and near 4. The patient one ate
        // once and only kept its success back until its 2 seconds were over.
        Assert.Equal(["call", "eat", "call", "call"], _done);
        Assert.Equal(TaskResult.Success, patient.Result);
    }

    [Fact]
    public void ASwitchAsksAnewAfterEachRun()
    {
        var isNight = new Shared<bool>();
        Plant(
            new SwitchTask
            {
                TakesSecond = isNight,
                Children =
                {
                    new SequenceTask { Act("work", TaskResult.Running, TaskResult.Success) },
                    new CallTask { OnRun = { () => _done.Add("sleep"), () => isNight.Value = false } },
                },
            }
        );

        _game.Step();
        isNight.Value = true;
        _game.Step();
        _game.Step();

        // Nightfall does not break off the work under way, which completes in the second step.
        // Sleep then ends the night itself, so the next run is work again, and three steps hold
        // four entries.
        Assert.Equal(["work", "work", "sleep", "work"], _done);
    }

    [Fact]
    public void ATreeRestsWhilePausedStopsWhenDisabledAndMayBeginAgain()
    {
        var ends = 0;
        var tree = Plant(new SequenceTask { Act("a"), Last("b") });
        tree.Completed += _ => ends++;

        _game.Step();
        tree.IsPaused = true;
        _game.RunFor(1);
        tree.Enabled = false;
        tree.Enabled = true;
        _game.Step();
        // Pausing freezes the tree without ending b; disabling ends it, which does not count as a
        // completion. Enabled again, the tree starts from a and no longer rests, although IsPaused
        // was not set back here.
        Assert.Equal(["a", "b", "end b", "a", "b"], _done);
        Assert.Equal(0, ends);

        var repeated = Plant(Act("c"));
        repeated.Completed += _ => ends++;
        repeated.Repeats = true;
        _game.Step();
        _game.Step();
        Assert.Equal(2, ends);
    }

    [Fact]
    public void ATaskMaySwitchItsTreeOffAndOneThatThrowsHasFailed()
    {
        var tree = Plant(
            new SelectorTask { new Call(() => throw new InvalidOperationException("broken")), Act("another way") }
        );
        _game.Step();
        Assert.Equal(TaskResult.Success, tree.Result);
        Assert.Equal("broken", Assert.Single(_game.TakeErrors()).Message);

        // Declared apart from its assignment, since the lambda refers to the tree that holds it.
        TaskTree? dying = null;
        dying = Plant(new SequenceTask { new Call(() => dying!.GameObject.Active = false), Act("never") });
        _game.Step();
        _game.Step();
        // Switching its own object off stops the sequence within that step, so the next task is
        // not reached.
        Assert.Equal(TaskResult.Inactive, dying.Result);
        Assert.Equal(["another way"], _done);
    }

    [Fact]
    public void ARoutineLetsGoOfWhatItHoldsHoweverItEnds()
    {
        var tree = Plant(new SequenceTask { new Guard(_done), Act("after") });
        _game.Step();
        tree.IsPaused = true;
        _game.RunFor(2);
        Assert.Equal(["raise"], _done);

        tree.Enabled = false;
        // Two seconds of pause did not use up the wait of one, and disabling unwinds the nested
        // routines from the inside out.
        Assert.Equal(["raise", "lower", "leave"], _done);

        _done.Clear();
        tree.Enabled = true;
        _game.RunFor(1.1f);
        Assert.Equal(["raise", "lower", "leave", "after"], _done);
    }

    [Fact]
    public void ARandomChoiceGivesEachTaskATurnAndLeavesOutThoseThatFail()
    {
        var choice = new RandomSelectorTask
        {
            Keeps = 0,
            Children = { Act("a"), Act("no", TaskResult.Failure), Act("b") },
        };
        Plant(new RepeatTask { Times = 4, Children = { choice } });

        _game.RunFor(1);

        _done.RemoveAll(name => name == "no");
        // Each pair of picks holds both a and b, so neither comes twice before the other had its
        // turn. When the failing task is drawn, the choice moves on to another, which is why four
        // names remain.
        Assert.Equal((4, 2), (_done.Count, _done[..2].Distinct().Count()));
        Assert.Equal(2, _done[2..].Distinct().Count());
    }

    [Fact]
    public void ACopyThinksForItself()
    {
        var count = new Shared<int>("count");
        var tree = Plant(new RepeatTask { new Count { Number = count } });
        // Listed here so that the copy gets a variable of its own, to be found by name.
        tree.Variables.Add(count);
        _game.RunFor(.5f);

        var copy = tree.Clone();
        copy.Variable<int>("count").Value = 0;
        _game.Step();

        Assert.Equal(1, copy.Variable<int>("count").Value);
        Assert.True(count.Value > 10);
        Assert.False(copy.TryGetVariable<int>("Count", out _));
        Assert.Throws<InvalidCastException>(() => copy.Variable<bool>("count"));
    }

    [Fact]
    public void DecidingMakesNoGarbage()
    {
        var sees = new Shared<bool>();
        Plant(
            new SelectorTask
            {
                new SequenceTask
                {
                    Aborts = TaskAborts.Both,
                    Children =
                    {
                        new Is(sees),
                        new WaitTask { Seconds = 9 },
                    },
                },
                new RepeatTask { new UtilitySelectorTask { new WeightTask { new WaitTask { Seconds = 0 } } } },
            }
        );
        // Lets one-time allocations happen first, so that the measured second holds what deciding
        // itself costs.
        _game.RunFor(1);

        Assert.InRange(Garbage.Of(() => _game.RunFor(1)), 0, 2000);
    }

    private TaskTree Plant(TreeTask root) => _game.Add(new TaskTree { Root = root });

    private Step Act(string name, params TaskResult[] results) =>
        new(_done, name) { Results = results.Length > 0 ? results : [TaskResult.Success] };

    private Step Last(string name) => new(_done, name) { Results = [TaskResult.Running], TellsItsEnd = true };

    private sealed class Step(List<string> done, string name) : ActionTask
    {
        /// <summary>
        /// Goes on counting when the task is ended and started again, so the results continue where
        /// they stopped. Past the last one they begin anew: with two results, the third run gives
        /// the first.
        /// </summary>
        private int _frame;

        public required TaskResult[] Results { get; init; }
        public bool TellsItsEnd { get; init; }

        protected override TaskResult OnUpdate()
        {
            done.Add(name);
            return Results[_frame++ % Results.Length];
        }

        protected override void OnEnd()
        {
            if (TellsItsEnd)
                done.Add($"end {name}");
        }
    }

    private sealed class Is(Shared<bool> value) : ConditionTask
    {
        protected override TaskResult OnUpdate() => value.Value ? TaskResult.Success : TaskResult.Failure;
    }

    /// <summary>
    /// Nests one routine in another, each with a finally block, so that the list shows whether both
    /// are unwound: lower from the inner one before leave from the outer, after a normal end as
    /// after a stop.
    /// </summary>
    private sealed class Guard(List<string> done) : RoutineTask
    {
        protected override IEnumerator<Wait> Perform()
        {
            try
            {
                yield return Wait.For(Hold());
            }
            finally
            {
                done.Add("leave");
            }
        }

        private IEnumerator<Wait> Hold()
        {
            done.Add("raise");
            try
            {
                yield return Wait.Seconds(1);
            }
            finally
            {
                done.Add("lower");
            }
        }
    }

    private sealed class Wish(Shared<float> strength) : DecoratorTask
    {
        public override float Utility => strength.Value;

        /// <summary>
        /// Bars the branch once its child has ended, which is how failed mining drops out and
        /// leaves the weaker flee.
        /// </summary>
        protected override bool MayRun => !HasEndedChild;
    }

    private sealed class Call(Action call) : ActionTask
    {
        protected override void OnStart() => call();
    }

    private sealed class Count : ActionTask
    {
        public required Shared<int> Number { get; init; }

        /// <summary>
        /// Counts starts rather than updates, so each repetition adds one.
        /// </summary>
        protected override void OnStart() => Number.Value++;
    }
}

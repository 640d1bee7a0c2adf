/*
 * Checks how a TimelinePlayer plays signal, activation, value, sound, animation and transform
 * tracks inside a TestGame. A test builds a Timeline with collection initializers, gives it to a
 * player through Add, starts it and then runs frames, because the timeline advances only as the
 * game does. Results are read from an EventLog, from counters in signal callbacks or from the
 * driven objects. Theories fed by FrameRates repeat the same scene at different frame lengths, so
 * what they expect must not depend on where frames happen to fall.
 */
namespace Engine.Tests;

public sealed class TimelineTests
{
    private sealed class Lamp : Component
    {
        public float Light { get; set; }
    }

    private sealed class Speaker : Component, ISoundPlayer
    {
        [Runtime]
        public int Played { get; private set; }

        /// <summary>
        /// Counts the calls and ignores the sound, which is enough to tell a silent passage from an
        /// audible one.
        /// </summary>
        public void Play(object sound) => Played++;
    }

    private static TimelinePlayer Add(TestGame game, Timeline timeline, Wrap wrap = Wrap.Stop)
    {
        var player = new TimelinePlayer { Timeline = timeline, Wrap = wrap };
        game.Add(player);
        return player;
    }

    private static EventLog AddLog(TestGame game)
    {
        var log = new EventLog();
        game.Add(log);
        return log;
    }

    [Theory, ClassData(typeof(FrameRates))]
    public void SignalsComeInOrderWhileEverythingStandsAtTheirMoment(float frame)
    {
        using var game = new TestGame();
        var log = AddLog(game);
        var door = game.Add(new GameObject("Door"));
        var seen = new List<string>();
        // Declared before the timeline because See captures it. The callback runs only after Play,
        // when the variable has been set.
        TimelinePlayer player = null!;
        void See() => seen.Add($"{door.Active} {player.Time:0.00}");
        // The signals are listed out of order on purpose: 1.2 stands before .5, yet "Hit" must
        // come first. The door is active from 1 to 2, so the calls at 1.5 and 2.1 fall on either
        // side of its end.
        player = Add(
            game,
            new()
            {
                new SignalTrack("Signals", log)
                {
                    { 1.2, "Cast", "two" },
                    { .5, "Hit" },
                    { 3, "End" },
                },
                new ActivationTrack("Door", door) { { 1, 2 } },
                new SignalTrack { { 1.5, See }, { 2.1, See } },
            }
        );
        var told = new List<string>();
        player.Ended += () => told.Add("ended");
        player.Stopped += () => told.Add("stopped");

        player.Play();
        // Play applies the state of time 0 at once, before any frame, and the door's clip begins
        // only at 1.
        Assert.False(door.Active);
        game.Game.RunFor(4, frame);

        Assert.Equal("hit two end", log.Names);
        // Even if one long frame spans several moments, a callback must find the door and the
        // player's time as they are at its own moment, not as they are at the end of the frame.
        Assert.Equal(["True 1.50", "False 2.10"], seen);
        // The log notes the time of the frame that delivers the signal, so it may be up to one
        // frame late. The lower bound leaves room for rounding in the summed frame times.
        Assert.InRange(log.Events[2].At, 2.9998, 3 + frame);
        Assert.Equal(["ended", "stopped"], told);
        Assert.False(player.IsPlaying);

        // Playing again after the end starts from the beginning, so three more signals make six.
        player.Play();
        game.Game.RunFor(4, frame);
        Assert.Equal(6, log.Events.Count);
    }

    [Theory, ClassData(typeof(FrameRates))]
    public void FreezingAndSkippingLandExactly(float frame)
    {
        using var game = new TestGame();
        var speaker = new Speaker();
        game.Add(speaker);
        TimelinePlayer player = null!;
        var after = 0;
        // The signal at 2 sets the speed to 0 from within playback. The one at 2.01 shows whether
        // time stops exactly there, since a normal frame would run past both. The stop at 10 is
        // the target for Skip, with one signal before it and one behind.
        player = Add(
            game,
            new()
            {
                Stops = [10],
                Tracks =
                {
                    new SignalTrack
                    {
                        { 2, () => player.Speed = 0 },
                        { 2.01, () => after++ },
                        { 9, () => after++ },
                        { 11, () => after++ },
                    },
                    new SoundTrack("", speaker) { { 1, "boom" }, { 5, "bang" } },
                },
            }
        );

        player.Play();
        game.Game.RunFor(4, frame);
        Assert.Equal(2, player.Time, 1e-9);
        Assert.Equal(0, after);

        // One second from 2 leads to about 3, which passes 2.01 but not 9, so just one of the
        // counting signals has come.
        player.Speed = 1;
        game.Game.RunFor(1, frame);
        Assert.Equal(1, after);

        // Skipping runs over later frames until the stop at 10. The signal at 9 still fires on the
        // way while the one at 11 doesn't, and the speed is 1 again afterwards. With no stop left
        // ahead, the second Skip returns false.
        Assert.True(player.Skip());
        game.Game.RunUntil(() => !player.IsSkipping, 5, frame);
        Assert.Equal((1f, 2), (player.Speed, after));
        Assert.InRange(player.Time, 9.9999, 10 + frame);
        Assert.Equal(1, speaker.Played); // silent while skipping
        Assert.False(player.Skip());
    }

    [Fact]
    public void PausingSeekingHoldingAndLooping()
    {
        using var game = new TestGame();
        var log = AddLog(game);
        var lamp = new Lamp();
        game.Add(lamp);
        // Builds a new timeline for each call, so the holding and the looping player don't share
        // tracks or bindings. The value runs from 0 to 10 between the times 0 and 2, and drops to
        // 0 when the player is stopped.
        Timeline Glow() =>
            new()
            {
                new SignalTrack("", log) { { 1, "Hit" } },
                new ValueTrack<Lamp>("Lamp", (target, value) => target.Light = value, after: 0) { { 0, 2, 0, 10 } },
            };

        var player = Add(game, Glow(), Wrap.Hold);
        player.Play();
        player.Bind("Lamp", lamp);
        player.Pause();
        game.RunFor(1);
        Assert.Equal(0, player.Time);
        // Setting the time of a paused player applies the values at once: 1.5 of 2 seconds gives
        // 7.5. The signal at 1 was jumped over, not played through, so the log stays empty.
        player.Time = 1.5;
        Assert.Equal((7.5f, ""), (lamp.Light, log.Names));

        player.Play();
        game.RunFor(3);
        // With Wrap.Hold the player stays at the end, still playing and with the last value in
        // place, though 1.5 + 3 seconds lie well beyond the length of 2.
        Assert.Equal((true, 2, 10), (player.IsPlaying, player.Time, lamp.Light));
        // Play at the held end starts over, so 1.1 seconds are enough to pass the signal at 1.
        player.Play();
        game.RunFor(1.1f);
        Assert.Equal("hit", log.Names);
        player.Stop();
        Assert.Equal((0, 0), (lamp.Light, player.Time));

        log.Events.Clear();
        var loop = Add(game, Glow(), Wrap.Loop);
        loop.Play();
        // A loop of 2 seconds passes its signal at 1, 3, 5 and 7, the last one just as the run
        // ends.
        game.Game.RunFor(7, .05f);
        Assert.Equal("hit hit hit hit", log.Names);
        loop.GameObject.Active = false;
        Assert.False(loop.IsPlaying);
    }

    [Fact]
    public void PlayingCanBeAwaitedAndRunsInAPausedGameWhereAsked()
    {
        using var game = new TestGame();
        var log = AddLog(game);
        var player = Add(game, new() { new SignalTrack("", log) { { 1, "Hit" } } });
        // With the scale at 0 the player can only advance on unscaled time. Its timeline ends with
        // the signal at 1, so the task is open after .5 and finished after 1.2 seconds.
        player.Unscaled = true;
        Time.Scale = 0;

        var done = player.PlayAsync();
        game.RunFor(.5f);
        Assert.False(done.IsCompleted);
        game.RunFor(.7f);
        Assert.True(done.IsCompletedSuccessfully);
        Assert.Equal("hit", log.Names);
    }

    [Theory, ClassData(typeof(FrameRates))]
    public void ADrivenBodyShowsTheClipsAndThenItsOwnMachineAgain(float frame)
    {
        using var game = new TestGame();
        var idle = new Clip("Idle", .5f, loop: true).On(.25f, "Hit").K(0, E.Lin, (J.Head, 5, 0, 0));
        var roar = new Clip("Roar", 1)
            .K(0, E.Lin, (J.Head, -40, 0, 0))
            .On(.5f, "Cast", "roar")
            .Travel((0, default, 0), (1, new(0, 0, 3), 0));
        var (animator, log) = game.AddAnimator(new() { ["Idle"] = new(idle) });
        // The second clip starts at 2 and lasts 1.5 seconds at half speed, so it covers only .75
        // of the roar. That still includes the event at .5, and it travels .75 * 3 after the first
        // clip's full 3.
        var player = Add(
            game,
            new(4)
            {
                new AnimationTrack("BOSS") { { 1, roar }, { 2, roar, 1.5, 0, .5f } },
            }
        );
        player.Bind("BOSS", animator.GameObject);

        player.Play();
        game.Game.RunFor(1.5f, frame);
        // At 1.5 the first roar drives the body and its head angle of -40 replaces the 5 of the
        // idle clip, which returns once the timeline is over.
        Assert.True(animator.IsDriven);
        Assert.Equal(-40, animator.Pose[J.Head].X, .01f);

        game.Game.RunFor(5, frame);
        Assert.Equal(2, log.Count("roar"));
        Assert.Equal(3 + .75f * 3, animator.Transform.Position.Z, 1e-3f);
        Assert.False(animator.IsDriven);
        Assert.Equal(5, animator.Pose[J.Head].X, .01f);
        // Idle hits once per half second, which would make 13 in 6.5 seconds if it ran all the
        // time. The upper bound lies below that.
        Assert.InRange(log.Count("hit"), 7, 11); // its own machine stands still while it is driven
    }

    [Fact]
    public void ClipsBeginWhereTheyAreTold()
    {
        using var game = new TestGame();
        var body = game.Add(new GameObject("Player") { new Animator() });
        var walk = new Clip("Walk", 1).Travel((0, default, 0), (1, new(0, 0, 1), 0));
        var track = new AnimationTrack("Player", body) { { 0, walk }, { 1, walk } };
        track.Clips[0].Position = new(10, 0, 0);
        track.Clips[1].Position = new(20, 0, 0);
        track.Clips[1].Rotation = Angles.ToRotation(new(0, 90, 0));

        Add(game, new() { track }).Play();
        game.Game.RunFor(.5f, .05f);
        // The walk covers 1 unit along Z per second, so half a second leads .5 on from the clip's
        // own position.
        Assert.Equal(0, Vector3.Distance(new(10, 0, .5f), body.Transform.Position), .01f);
        game.Game.RunFor(1, .05f);
        // At 1.5 the second clip is half done. Its turn of 90 degrees about Y points the walk
        // along X, hence 20 + .5.
        Assert.Equal(0, Vector3.Distance(new(20.5f, 0, 0), body.Transform.Position), .01f);
    }

    [Fact]
    public void ASceneBeginsElsewhereWithAllItsClips()
    {
        var (still, quarter) = (Quaternion.Identity, Angles.ToRotation(new(0, 90, 0)));
        var walk = new Clip("Walk", 1);
        var track = new AnimationTrack("Player")
        {
            { 0, walk },
            { 1, walk },
            { 2, walk },
        };
        (track.Clips[0].Position, track.Clips[0].Rotation) = (new(10, 0, 0), still);
        (track.Clips[1].Position, track.Clips[1].Rotation) = (new(12, 0, 5), quarter);

        // Beginning where the first clip already stands must leave the others unchanged.
        track.BeginAt(new(10, 0, 0), still);
        Assert.Equal((new Vector3(12, 0, 5), quarter), (track.Clips[1].Position, track.Clips[1].Rotation));

        track.BeginAt(new(50, 0, 0), quarter);
        Assert.Equal(
            (new Vector3(50, 0, 0), new Vector3(52, 0, 5)),
            (track.Clips[0].Position, track.Clips[1].Position)
        );
        // The clip was already turned by a quarter, and the scene's quarter comes on top. Together
        // they make a half turn, which sends +Z to -Z.
        Assert.Equal(
            0,
            Vector3.Distance(-Vector3.UnitZ, Vector3.Transform(Vector3.UnitZ, track.Clips[1].Rotation!.Value)),
            .01f
        );
        // A clip that was given no position must not receive one when the scene is moved.
        Assert.Null(track.Clips[2].Position);
    }

    [Fact]
    public void AnObjectWithoutAControllerKeepsTheLastPicture()
    {
        using var game = new TestGame();
        var door = game.Add(new GameObject("Door") { new GameObject("Leaf") });
        var open = new Clip("Open", 1).Move(Channel.Turn, "Leaf", E.Lin, (0, 0, 0, 0), (1, 0, 100, 0));

        Add(game, new(3) { new AnimationTrack("Door", door) { { .5, open } } }).Play();
        // The clip starts at .5, so after 1 second it is half done and the leaf stands at 50 of
        // 100 degrees. It then has to stay at 100 although both the clip and the timeline of 3
        // seconds have ended.
        game.Game.RunFor(1, .05f);
        Assert.Equal(50, door.Find("Leaf")!.Transform.LocalAngles.Y, .1f);
        game.Game.RunFor(3, .05f);
        Assert.Equal(100, door.Find("Leaf")!.Transform.LocalAngles.Y, .1f);
    }

    [Fact]
    public void BindingReachesEveryTrackOfTheName()
    {
        using var game = new TestGame();
        var target = game.Add(new GameObject("Target"));
        var player = Add(
            game,
            new()
            {
                new ActivationTrack("X") { { 0, 1 } },
                new TransformTrack("X") { { 0, default }, { 1, new(4, 0, 0) } },
            }
        );

        // Bind returns the number of tracks it reached: both tracks share the name "X", and none
        // is called "Y".
        Assert.Equal((2, 0), (player.Bind("X", target), player.Bind("Y", target)));
        player.Play();
        game.RunFor(2);

        Assert.Equal(4, target.Transform.Position.X, 1e-4f);
    }

    [Fact]
    public void ACopyPlaysWithItsOwnParts()
    {
        using var game = new TestGame();
        var original = game.Add(
            new GameObject("Scene")
            {
                new GameObject("Lamp").As(out var lamp),
                new EventLog().As(out var log),
                new TimelinePlayer
                {
                    Timeline = new()
                    {
                        new SignalTrack("", log) { { .1, "Hit" } },
                        new ActivationTrack("", lamp) { { 1, 2 } },
                    },
                },
            }
        );

        // The timeline refers to the original's log and lamp directly. The clone's tracks must
        // point to its own counterparts instead, or playing the copy would log to and switch the
        // original.
        var copy = original.Clone();
        copy.Need<TimelinePlayer>().Play();
        game.RunFor(.5f);

        Assert.Equal(("hit", ""), (copy.Need<EventLog>().Names, log.Names));
        // The copy's lamp is off because its clip begins only at 1.
        Assert.Equal((false, true), (copy.Find("Lamp")!.Active, lamp.Active));
    }

    [Fact]
    public void ItsOwnSignalMayStopOrDestroyIt()
    {
        using var game = new TestGame();
        TimelinePlayer player = null!;
        var calls = 0;
        player = Add(
            game,
            new()
            {
                new SignalTrack
                {
                    {
                        .1,
                        () =>
                        {
                            calls++;
                            player.Stop();
                        }
                    },
                    { .2, () => calls++ },
                },
            }
        );

        player.Play();
        game.Step();
        // This long step makes the signals at .1 and .2 due in the same frame. The stop made by
        // the first must keep the second from being called.
        game.Step(1);
        Assert.Equal((1, false), (calls, player.IsPlaying));

        player.Play();
        // Destroyed after Play but before a frame has run, the player must not deliver anything
        // more, so the count stays at 1.
        player.GameObject.Destroy();
        game.Step(1);
        game.Step(1);
        Assert.Equal(1, calls);
    }
}

/*
 * Runs networked components, transforms and tick timers in a TestGame, whose time passes through
 * Step and RunFor. Some tests use no match, where components behave like plain ones. Others start
 * one with NetworkRunner.StartSolo and add peers to the same process, so that both ends of an
 * exchange can be read directly. What one peer writes shows on another after the game has been
 * stepped, so steps stand between a change and its check. SharedChest notes its handlers, calls
 * and hooks in Heard, and the order of that list is part of what is checked.
 */
namespace Engine.Tests;

public sealed class NetworkBehaviourTests : IDisposable
{
    /// <summary>
    /// xUnit builds a new instance of the class for each test, so no test sees the game of another.
    /// </summary>
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Used as a template: each call builds a new tree. Health is 7 rather than its default of 100,
    /// so a check can tell a value set while building from an untouched one.
    /// </summary>
    private static GameObject Chest() =>
        new("Chest")
        {
            new NetworkObject(),
            new SharedChest { Health = 7 },
        };

    /// <summary>
    /// LocalOnly lets the chest keep its state to itself during a match, without being spawned by a
    /// runner. Health stays at its default of 100.
    /// </summary>
    private static GameObject OwnChest() =>
        new("Chest")
        {
            new NetworkObject { LocalOnly = true },
            new SharedChest(),
        };

    private static GameObject Walker() => new("Walker") { new NetworkObject(), new NetworkTransform() };

    [Fact]
    public void EveryKindOfValueKeepsItsOwnPlace()
    {
        var chest = _game.Add(new SharedChest());
        Assert.Equal(
            (100, true, 1.5f, Mood.Angry, "nobody"),
            (chest.Health, chest.IsOpen, chest.Speed, chest.Mood, chest.Title)
        );
        Assert.Equal(Quaternion.Identity, chest.Turn);

        var turn = Quaternion.CreateFromYawPitchRoll(1, 2, 3);
        chest.Health = int.MinValue;
        chest.Bits = uint.MaxValue;
        chest.IsOpen = false;
        chest.Speed = -2.25f;
        chest.Mood = Mood.Calm;
        chest.Title = "the longest title";
        chest.Place = new(1, -2.5f, 3);
        chest.Turn = turn;
        chest.Holder = new PlayerRef(200);
        chest.Keeper = "me";
        // Lock has a private setter, so Turned is the way in. Two small additions must add up to
        // 0.002, which fails if 0.001 is rounded away in storage.
        chest.Turned(new(0.001f, 8));
        chest.Turned(new(0.001f, 8));

        Assert.Equal((int.MinValue, uint.MaxValue, false), (chest.Health, chest.Bits, chest.IsOpen));
        Assert.Equal((-2.25f, Mood.Calm, "the long"), (chest.Speed, chest.Mood, chest.Title));
        Assert.Equal(new Vector3(1, -2.5f, 3), chest.Place);
        // A quaternion and its negation are the same rotation, hence the absolute value. The
        // margin leaves room for a turn that is stored with less precision.
        Assert.True(Math.Abs(Quaternion.Dot(turn, chest.Turn)) > 0.99999f);
        Assert.Equal((new PlayerRef(200), "me"), (chest.Holder, chest.Keeper));
        Assert.Equal(new Vector2(0.002f, 16), chest.Lock);

        // Last is declared after both arrays. Setting it first and reading it after the elements
        // are written shows that they don't spill into it.
        chest.Last = 5;
        var blow = new Blow(7, new(1.23456f, 0, -2));
        chest.Blows[2] = blow;
        chest.Moods[1] = Mood.Angry;
        Assert.Equal([default, default, blow], chest.Blows);
        Assert.Equal([default, Mood.Angry], chest.Moods);
        Assert.Equal(5, chest.Last);
        // Moods has a Length of 2, so 1 is the last valid index and 2 must throw instead of
        // reaching a neighbouring value.
        Assert.Throws<ArgumentOutOfRangeException>(() => chest.Moods[2] = Mood.Calm);
    }

    [Fact]
    public void AHandlerHearsOfEachRealChangeAtOnce()
    {
        // A value set before the object joins the game is a starting value and not a change, so
        // Heard is still empty after Add.
        var chest = new SharedChest { Health = 5 };
        _game.Add(chest);
        Assert.Empty(chest.Heard);

        // Writing the value that is already there calls no handler: the two writes of Health give
        // one entry, and so do the two of Title. Turned changes Lock, whose handler is the OnPlace
        // that SharedChest overrides, hence "chest".
        chest.Health = 5;
        chest.Health = 6;
        chest.Title = "a";
        chest.Title = "a";
        chest.Speed = 2;
        chest.Turned(Vector2.One);

        Assert.Equal(["health 6", "title a", "speed 2", "chest"], chest.Heard);
    }

    [Fact]
    public void WithoutAMatchEverythingIsPlain()
    {
        var chest = _game.Add(new SharedChest());
        // Without a match both calls run here and at once: 100 + 10 gives 110. Even the call meant
        // for others runs, though this component has state authority.
        chest.RPC_Heal(10, Mood.Calm);
        chest.Rpc_Poke(new Blow(3, default));

        Assert.Equal(["health 110", "poke 3"], chest.Heard);
        Assert.True(chest.HasStateAuthority && chest.HasInputAuthority);
        Assert.False(chest.IsSpawned);

        _game.RunFor(1);
        // One second holds 30 ticks. The range allows for a last tick that rounding pushes just
        // past the end.
        Assert.InRange(chest.Ticks, 29, 30);
        chest.Enabled = false;
        // With the clock at scale 0, a timer of 0.1 seconds outlasts a whole second of RunFor.
        _game.Game.Clock.Scale = 0;
        var timer = TickTimer.FromSeconds(0.1f);
        _game.RunFor(1);
        Assert.InRange(chest.Ticks, 29, 30);
        Assert.False(timer.IsExpired);
    }

    [Fact]
    public void ATickTimerExpiresAtItsTick()
    {
        var timer = TickTimer.FromSeconds(0.5f);
        Assert.Equal(0.5f, timer.RemainingSeconds!.Value, 3);
        var ticks = 0;
        // Each pass advances the game by exactly one tick, so the count is the timer's length in
        // ticks: 0.5 seconds make 15.
        for (; !timer.IsExpired; ticks++)
            _game.Step(NetworkClock.TickSeconds);

        Assert.Equal(15, ticks);
        // The remaining time ends at zero, and an expired timer still counts as running. None is
        // neither running nor expired and has no remaining time, so callers must tell the two
        // apart.
        Assert.Equal(0, timer.RemainingSeconds);
        Assert.True(timer.IsRunning);
        Assert.False(TickTimer.None.IsRunning || TickTimer.None.IsExpired);
        Assert.Null(TickTimer.None.RemainingSeconds);
    }

    [Fact]
    public void InAMatchAnObjectHasStateFromItsSpawnOn()
    {
        var runner = NetworkRunner.StartSolo();
        // Spawned from the template and not through the runner, so the match doesn't know it yet.
        // Reading, writing and calling must throw until RegisterScene, and the error names the
        // member that was used.
        var unknown = ((Template)Chest).Spawn<SharedChest>();
        var error = Assert.Throws<InvalidOperationException>(() => unknown.Title);
        Assert.Contains("SharedChest.Title", error.Message);
        Assert.Throws<InvalidOperationException>(() => unknown.Health = 3);
        Assert.Throws<InvalidOperationException>(() => unknown.RPC_Heal(1, Mood.Calm));
        Assert.False(unknown.HasStateAuthority);

        // The before callback runs ahead of Spawned, so the hook already sees 9. The 7 from the
        // template is a starting value and leaves no entry.
        var spawned = runner.Spawn(
            Chest,
            at: new(1, 2, 3),
            inputAuthority: runner.LocalPlayer,
            before: shared => shared.Need<SharedChest>().Health = 9
        );
        var chest = spawned.Need<SharedChest>();
        Assert.Equal(["health 9", "spawned with 9"], chest.Heard);
        Assert.True(chest.HasStateAuthority && chest.HasInputAuthority && chest.IsSpawned);
        Assert.Equal(runner, chest.Runner);

        // The rule of this call only allows players who have nothing to do with the object.
        chest.Rpc_Poke(new Blow(3, default));
        Assert.DoesNotContain("poke 3", chest.Heard);

        var own = ((Template)OwnChest).Spawn<SharedChest>();
        Assert.Equal(100, own.Health);

        // Registering makes the values readable at once, with the 7 from the template and not the
        // refused 3. Authority and the Spawned hook follow in the next step.
        runner.RegisterScene(_game.Game.Scenes.Active);
        Assert.Equal((7, false), (unknown.Health, unknown.HasStateAuthority));
        _game.Step();
        Assert.Equal(["spawned with 7"], unknown.Heard);
        Assert.True(unknown.HasStateAuthority);

        // Destroy takes a step to reach Despawned, while Shutdown calls it before returning.
        // Shutdown also removes what the match shares, but leaves the LocalOnly chest alone.
        spawned.GameObject.Destroy();
        _game.Step();
        Assert.Equal("despawned", chest.Heard[^1]);
        runner.Shutdown();
        Assert.Equal("despawned", unknown.Heard[^1]);
        Assert.False(unknown.Exists());
        Assert.True(own.Exists());
        Assert.Null(NetworkRunner.Current);
    }

    [Fact]
    public void PeersOfOneProcessShareStateAndCalls()
    {
        var first = NetworkRunner.StartSolo();
        var second = first.AddPeer();
        var shared = first.Spawn(Chest, before: static shared => shared.Need<SharedChest>().Title = "ours");
        _game.Step();
        var chest = shared.Need<SharedChest>();
        var copy = second.Find(shared.Id)!.Need<SharedChest>();
        Assert.Equal((7, "ours", false), (copy.Health, copy.Title, copy.HasStateAuthority));

        // Only the writes of chest count, because it has state authority: the 1 written to the
        // copy leaves no entry on either side. Heal travels to the authority and gives 7 + 10 =
        // 17. Poke is for callers without authority, so "poke 3" is heard on both sides and "poke
        // 4" on neither.
        chest.Place = new(1, 2, 3);
        chest.Title = "mine";
        copy.Health = 1;
        copy.RPC_Heal(10, Mood.Calm);
        copy.Rpc_Poke(new Blow(3, default));
        chest.Rpc_Poke(new Blow(4, default));
        _game.RunFor(.2f);
        Assert.Equal((17, 17, "mine", chest.Place), (chest.Health, copy.Health, copy.Title, copy.Place));
        // The copy hears changes in another order than they were made: Place was set before Title,
        // yet "title mine" comes before "chest".
        Assert.Equal(["spawned with 7", "title ours", "poke 3", "title mine", "health 17", "chest"], copy.Heard);
        Assert.Equal(["title ours", "spawned with 7", "chest", "title mine", "health 17", "poke 3"], chest.Heard);

        chest.Blows[0] = new(5, Vector3.One);
        chest.Blows[2] = new(6, default);
        _game.RunFor(.2f);
        Assert.Equal(chest.Blows, copy.Blows);
        Assert.Equal("blows 5 0 6", copy.Heard[^1]);

        // Once authority has moved, the same write that was ignored before holds and reaches the
        // first peer. It also entitles the second peer to despawn the object.
        second.RequestAuthority(copy.Object!);
        _game.RunFor(.2f);
        copy.Health = 1;
        _game.RunFor(.2f);
        Assert.Equal((1, false, true), (chest.Health, chest.HasStateAuthority, copy.HasStateAuthority));

        second.Despawn(copy.Object!);
        _game.RunFor(.1f);
        Assert.False(chest.Exists() || copy.Exists());
        first.Shutdown();
    }

    /// <summary>The thing may be a whole cave, and a hostile game may ask for thousands.</summary>
    [Fact]
    public void WhatCannotBeSharedIsBuiltOnceHoweverOftenAnotherAsksForIt()
    {
        // Cave first builds something that can be shared, to get a valid origin, and then a tree
        // without a NetworkObject.
        var (isShared, built) = (true, 0);
        GameObject Cave()
        {
            built++;
            return isShared ? Chest() : new("Cave");
        }

        var match = NetworkRunner.StartSolo();
        // The session lies below the runner and can announce a record directly, without spawning
        // anything.
        var vandal = match.AddPeer().Session;
        match.Spawn(Cave);
        _game.Step();
        var origin = vandal.Records[0].Origin;
        (isShared, built) = (false, 0);
        // Five records name the same origin. The match has to build the tree once to learn that it
        // can't be shared, and must remember the answer for the other four.
        for (var left = 5; left > 0; left--)
        {
            var record = vandal.Create(words: 0, texts: 0);
            record.Origin = origin;
            vandal.Announce(record);
        }
        _game.Step();
        Assert.Equal(1, built);
        _game.TakeErrors();
        match.Shutdown();
    }

    [Fact]
    public void CallsWithoutAnObjectReachTheMatch()
    {
        var first = NetworkRunner.StartSolo();
        var second = first.AddPeer();
        var third = first.AddPeer();
        _game.Step();

        // Tell reaches each peer, its sender included. Complain goes from the others to the
        // leader, so the one from the third peer is heard by the first alone.
        Gossip.RPC_Tell(second, "rain", Mood.Angry);
        Gossip.Rpc_Complain(third, third.LocalPlayer);
        // The leader has nobody to complain to.
        Gossip.Rpc_Complain(first, first.LocalPlayer);
        _game.RunFor(.1f);

        Assert.Equal(["rain Angry", "player 3 complains"], Gossip.Heard(first));
        Assert.Equal(["rain Angry"], Gossip.Heard(second));
        Assert.Equal(["rain Angry"], Gossip.Heard(third));
        Assert.Throws<ArgumentNullException>(() => Gossip.RPC_Tell(null!, "rain", Mood.Calm));
        first.Shutdown();
    }

    [Fact]
    public void ANetworkedTransformSharesItsPose()
    {
        var mover = _game.Add(new NetworkTransform());
        mover.Teleport(new(4, 5, 6), Quaternion.CreateFromAxisAngle(Vector3.UnitY, 1));
        Assert.Equal(new Vector3(4, 5, 6), mover.Transform.Position);

        // Moving the Transform directly is enough: Place picks up the new position within the
        // three ticks of this run. Teleport, in contrast, shows on the Transform at once.
        mover.Transform.Position = Vector3.One;
        _game.RunFor(0.1f);
        Assert.Equal(Vector3.One, mover.Place);
    }

    [Fact]
    public void EvenWalkingOnASlowMachineLooksEvenToOthers()
    {
        const float Speed = 5;
        var match = NetworkRunner.StartSolo();
        var fellow = match.AddPeer();
        var walker = match.Spawn(Walker);
        _game.RunFor(.1f);
        var seen = fellow.Find(walker.Id)!.Transform;
        var speeds = new List<float>();
        for (var frame = 0; frame < 150; frame++)
        {
            // Frames last 0.03, 0.01 and 0.01 seconds in turn, so they don't line up with the
            // ticks. The old position is read before the step moves the copy.
            var (seconds, before) = (frame % 3 == 0 ? .03f : .01f, seen.Position.X);
            _game.Step(seconds);
            walker.Transform.Position += new Vector3(Speed * seconds, 0, 0);
            // Dividing by the length of this very frame gives 5 for even movement, whether the
            // frame was long or short.
            speeds.Add((seen.Position.X - before) / seconds);
        }

        // The first 60 frames, one second in all, are left out while the copy gets going. After
        // that each frame must show a speed from 4.25 to 5.75.
        Assert.All(speeds.Skip(60), static speed => Assert.InRange(speed, Speed * .85f, Speed * 1.15f));
        match.Shutdown();
    }

    [Fact]
    public void StaffThatIsSentFlyingIsSeenOnItsWay()
    {
        const float Speed = 60;
        var match = NetworkRunner.StartSolo();
        var fellow = match.AddPeer();
        var clerk = match.Spawn(Walker);
        _game.RunFor(.1f);
        var seen = fellow.Find(clerk.Id)!.Transform;
        var longest = 0f;
        for (var frame = 0; frame < 60; frame++)
        {
            var before = seen.Position.X;
            _game.Step(1 / 60f);
            // The clerk moves one unit in each of 12 frames and then stands still. The other 48
            // frames give the copy time to arrive.
            if (frame < 12)
                clerk.Transform.Position += new Vector3(Speed / 60, 0, 0);
            longest = Math.Max(longest, seen.Position.X - before);
        }

        // A copy that jumped to the end would move up to 12 units in one frame, and one that crept
        // after the clerk would stay below 0.9.
        Assert.InRange(longest, .9f, 2.1f);
        match.Shutdown();
    }
}

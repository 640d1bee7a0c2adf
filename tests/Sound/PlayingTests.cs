/*
 * Checks the life of a play from its start to its end: events, loops, limits, pausing, releasing
 * and failures. A source starts plays of its asset and hands out a streamer as the handle for
 * each; the transform behind a handle is used again after the play has ended, so handles must know
 * when they are dead. Tests step the fixture and compare the source's events and streamers with
 * game.Log. Limits and uses belong to the asset, so sources that share it also share them.
 */
namespace Oskel.Tests;

public sealed class PlayingTests
{
    /// <summary>
    /// Without names there is one clip, "a". A limit of 0 does not restrict the plays.
    /// </summary>
    private static OskelSoundAsset Asset(int limit = 0, params string[] clips) =>
        OskelSoundAsset.New<LoopClipReferencePicker>(SoundFixture.Clips(clips.Length > 0 ? clips : ["a"]), limit);

    [Fact]
    public void APlayStartsWithinTheCallAndEndsWithItsClip()
    {
        using var game = new SoundFixture();
        var source = game.AddSource(Asset());
        source.SoundSettings.Volume = .5f;
        var events = new List<string>();
        source.OnStarted += _ => events.Add("started");
        source.OnPlayed += _ => events.Add("played");
        // Both flags are recorded inside the handler, which shows that the handle is already dead
        // when the source tells of the stop. The handle's own event follows after that.
        source.OnStopped += streamer => events.Add($"stopped {streamer.CanEditSound} {streamer.IsStopped}");

        var play = game.Play(source);
        play.OnStopped += () => events.Add("told");
        game.Step();
        Assert.Equal(["a"], game.Log.Playing);
        Assert.Equal(.5f, game.Log.Sounds[0].Settings.Gain);
        Assert.Equal("a", play.Transform.GameObject.Name);
        Assert.Equal([play], source.Streamers);

        game.RunFor(SoundFixture.ClipSeconds + .05f);
        Assert.Equal(["started", "played", "stopped False True", "told"], events);
        Assert.Empty(source.Streamers);
        Assert.Empty(game.Log.Playing);
        // The object outlives its play and is only renamed, ready for another one.
        Assert.Equal("(Inactive controller) (Was \"a\")", play.Transform.GameObject.Name);
    }

    /// <summary>Each turn picks a new clip on the same handle, until the flag is cleared.</summary>
    [Fact]
    public void ALoopingPlayGoesOnWithTheNextClip()
    {
        using var game = new SoundFixture();
        var source = game.AddSource(Asset(0, "a", "b", "c"));
        source.SoundSettings.Loop = true;
        int started = 0;
        int played = 0;
        source.OnStarted += _ => started++;
        source.OnPlayed += _ => played++;

        var play = game.Play(source);
        // Three and a half clips reach the middle of the fourth turn. OnStarted is raised once for
        // the play, OnPlayed once per turn.
        game.RunFor(3.5f * SoundFixture.ClipSeconds);
        Assert.Equal(["a", "b", "c", "a"], game.Log.Sounds.Select(sound => sound.Clip));
        Assert.Equal((1, 4), (started, played));
        Assert.True(play.IsPlaying);

        // Clearing the flag does not cut the current clip: the fourth turn runs out, and no fifth
        // sound is logged.
        play.Settings.Loop = false;
        game.RunFor(2 * SoundFixture.ClipSeconds);
        Assert.False(play.CanEditSound);
        Assert.Equal(4, game.Log.Sounds.Count);
    }

    /// <summary>This is for music: the next pick is the same clip, and the device never stops.</summary>
    [Fact]
    public void ASeamlessLoopIsStartedOnce()
    {
        using var game = new SoundFixture();
        var source = game.AddSource(OskelSoundAsset.New(new AudioClip("music", new short[12000], seamless: true)));
        source.SoundSettings.Loop = true;
        int turns = 0;
        source.OnPlayed += _ => turns++;
        source.Play();
        game.RunFor(2.1f);

        // 12000 samples last a quarter second at 48000 a second. One turn at the start and eight
        // more by 2 s make nine, all within a single logged sound.
        Assert.Equal(9, turns);
        Assert.Single(game.Log.Sounds);
    }

    [Fact]
    public void AnAssetPlaysOnlyAsOftenAsItMay()
    {
        using var game = new SoundFixture();
        var late = new LateClip("late");
        var asset = OskelSoundAsset.New(late, 2);
        var one = game.AddSource(asset);
        var other = game.AddSource(asset);
        var plays = new[] { one.PlayAsync(), other.PlayAsync(), one.PlayAsync() };
        // The limit of 2 counts plays that still wait for their clip, across both sources. The
        // third request is dropped at once, with a task that completes instead of failing.
        Assert.True(plays[2].IsCompletedSuccessfully);

        late.Arrive();
        game.Step();
        Assert.Equal(2, game.Log.Sounds.Count);

        // Stopping a play gives its place back at once, so the next one is let through.
        one.Streamers[0].Stop();
        game.Play(one);
        game.Step();
        Assert.Equal(3, game.Log.Sounds.Count);
    }

    [Fact]
    public void AClipThatCannotBeLoadedCostsOnlyItsPlay()
    {
        using var game = new SoundFixture();
        var late = new LateClip("late");
        var source = game.AddSource(OskelSoundAsset.New(late, 1));
        var play = source.PlayAsync();

        late.Fail();
        game.RunFor(.1f);
        // The load error is reported to the game once, while the caller's task still completes
        // normally.
        Assert.IsType<IOException>(Assert.Single(game.TakeErrors()));
        Assert.True(play.IsCompletedSuccessfully);

        // The failed play must leave nothing behind: neither a taken limit nor a used source.
        Assert.True(source.PlayAsync().IsCompletedSuccessfully);
        source.GetLifetime().Release();
        Assert.False(source.GetLifetime().IsUsed);
    }

    [Fact]
    public void AnotherAssetPlaysThroughTheSameSource()
    {
        using var game = new SoundFixture();
        var source = game.AddSource(Asset());
        var other = Asset(0, "x", "y");
        var users = OskelSoundsManager.Instance!.GetSoundAssetUser();

        // Overlapping plays share the picker. After the last one it begins anew.
        var first = game.Play(source, other);
        var second = game.Play(source, other);
        Assert.True(users.IsUsed(other));
        first.Stop();
        second.Stop();
        Assert.False(users.IsUsed(other));
        game.Play(source, other);
        game.Play(source);
        game.Step();
        Assert.Equal(["a", "x"], game.Log.Playing.Order());
        // Playing another asset does not replace the source's own.
        Assert.Equal("a", source.SoundAsset!.ClipAssetReferences[0].Name);
    }

    [Fact]
    public void ADeadHandleDoesNotTouchTheNextPlay()
    {
        using var game = new SoundFixture();
        var source = game.AddSource(Asset());
        var dead = game.Play(source);
        int told = 0;
        dead.OnStopped += () => told++;
        dead.Stop();
        var alive = game.Play(source);
        // The new play took over the same object, so a call on the dead handle would hit it if the
        // handle did not check that its play is over.
        Assert.Same(dead.Transform, alive.Transform);

        dead.Settings.Volume = 0;
        dead.Pause();
        dead.Stop();
        Assert.False(dead.TryStop());
        game.Step();
        Assert.True(alive.IsPlaying);
        Assert.Equal(1, game.Log.Sounds[^1].Settings.Gain);

        alive.Stop();
        // Stopping the new play does not reach listeners of the old handle.
        Assert.Equal(1, told);
    }

    [Fact]
    public void PausedPlaysWaitAndRestartedOnesBeginAgain()
    {
        using var game = new SoundFixture();
        var source = game.AddSource(Asset(0, "a", "b"));
        source.SoundSettings.Loop = true;
        var play = game.Play(source);
        game.RunFor(.1f);
        play.Pause();
        play.Pause();
        game.RunFor(1);
        // A paused play is neither playing nor stopped, so test for the state you mean and not for
        // the opposite of the other.
        Assert.False(play.IsPlaying || play.IsStopped);

        play.Restart();
        play.Resume();
        game.Step();
        // Restarted while paused, the play resumes with the same clip from sample 0, not from
        // where the pause caught it. Restarted while playing, it goes on to "b".
        Assert.Equal(("a", 0), (game.Log.Sounds[^1].Clip, game.Log.Sounds[^1].FromSample));

        play.Restart();
        game.RunFor(.05f);
        Assert.Equal("b", game.Log.Sounds[^1].Clip);
    }

    [Fact]
    public void AllPlaysStopNewestFirstAndAReleasedSourceWaitsForItsLast()
    {
        using var game = new SoundFixture();
        var source = game.AddSource(Asset());
        var plays = new[] { game.Play(source), game.Play(source), game.Play(source) };
        var stopped = new List<int>();
        source.OnStopped += streamer => stopped.Add(Array.IndexOf(plays, streamer));
        source.StopAllStreamers();
        Assert.Equal([2, 1, 0], stopped);

        var last = game.Play(source);
        IReadOnlyList<ISoundStreamer>? released = null;
        source.OnReleased += streamers => released = [.. streamers];
        Assert.True(source.GetLifetime().TryRelease());
        // The release hands over the plays that are still running and takes them off the source,
        // but the source counts as used until the last of them ends.
        Assert.Equal([last], released);
        Assert.Empty(source.Streamers);
        Assert.True(source.GetLifetime().IsUsed);

        game.RunFor(SoundFixture.ClipSeconds + .05f);
        Assert.False(source.GetLifetime().IsUsed);
        // A source that is no longer in use cannot be released again.
        Assert.False(source.GetLifetime().TryRelease());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ASourceThatIsNotInUseReportsItsPlaysAndHoldsUpNobody(bool wasThere)
    {
        using var game = new SoundFixture();
        var source = wasThere ? game.AddSource(Asset()) : new OskelSoundSource { SoundAsset = Asset() };
        if (wasThere)
            source.GetLifetime().Release();

        Assert.True(source.PlayAsync().IsFaulted);
        source.Play();
        game.Step();
        // The faulted task is left to its caller; Play returns none, so its error goes to the
        // game. Two failed calls therefore give one reported error.
        Assert.IsType<InvalidOperationException>(Assert.Single(game.TakeErrors()));
    }

    /// <summary>
    /// The object with the sound may be destroyed or switched off together with the object that it was put on.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ASoundOnAnObjectEndsWithIt(bool destroy)
    {
        using var game = new SoundFixture();
        var place = game.Game.Scenes.Active.Add(new GameObject("Place", at: new Vector3(3, 0, 0)));
        // The limit of 1 makes the last play of this test possible only if the ended one gave its
        // place back.
        var source = game.AddSource(Asset(1), new SpawnOnParent { Parent = place });
        var play = game.Play(source);
        Assert.Equal(new Vector3(3, 0, 0), play.Transform.Position);

        if (destroy)
            place.Destroy();
        else
            place.SetActive(false);
        game.RunFor(.05f);
        Assert.False(play.CanEditSound);
        Assert.Empty(source.Streamers);

        place = game.Game.Scenes.Active.Add(new GameObject("Place"));
        // The source itself was not on the lost object, so it can play again as soon as it has a
        // new parent.
        source.Get<SpawnOnParent>()!.Parent = place;
        Assert.True(game.Play(source).IsPlaying);
    }
}

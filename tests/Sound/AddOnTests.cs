/*
 * Checks what fades, delays, decorators, lifetimes and similar parts do to the plays of a sound
 * source. A test puts a source into a SoundFixture with the parts in question, starts plays, and
 * moves the game clock with Step or RunFor instead of waiting in real time. It then reads the
 * handle of a play, the state of the source, or game.Log, which records the sounds that were
 * started. A check made before the next step shows that an effect came within the call itself.
 */
namespace Oskel.Tests;

public sealed class AddOnTests
{
    private static readonly float[] NoVolumes = [];

    private static OskelSoundAsset Asset(float seconds = 10) => OskelSoundAsset.New(SoundFixture.Clip("a", seconds));

    [Fact]
    public void AFadeRunsEvenlyAndReachesItsEndExactly()
    {
        using var game = new SoundFixture();
        var play = game.Play(game.AddSource(Asset()));
        ISoundStreamer? ended = null;
        float[] volumes = [.. NoVolumes];
        play.Fade(.2f, .8f, 1, streamer => ended = streamer);
        for (int frame = 0; frame < 5; frame++)
        {
            // The volume is read before the step, so the first value shows that Fade sets .2
            // within the call. Four steps of .25 add .15 each, and the check at frame 4 is the
            // first to find the callback called.
            volumes = [.. volumes, play.Settings.Volume];
            Assert.Equal(frame == 4, ended != null);
            game.Game.Step(.25f);
        }
        Assert.Equal([.2f, .35f, .5f, .65f, .8f], volumes, (one, other) => MathF.Abs(one - other) < 1e-5f);

        // A fade of zero length needs no frame: the play is over when the call returns.
        play.FadeOutAndStop(0);
        Assert.False(play.CanEditSound);
    }

    [Fact]
    public void AFadeOfAStoppedPlayEndsOnceAndAStandingClockHoldsIt()
    {
        using var game = new SoundFixture();
        var play = game.Play(game.AddSource(Asset()));
        int ended = 0;
        play.FadeOut(1, _ => ended++);
        // At scale 0 two seconds of steps bring no game time, so the fade stays at its start
        // volume of 1.
        game.Game.Clock.Scale = 0;
        game.RunFor(2);
        Assert.Equal((0, 1f), (ended, play.Settings.Volume));

        game.Game.Clock.Scale = 1;
        // A stop cuts the fade short, yet its callback still comes. It tells that the fade is
        // over, not that the end volume was reached.
        play.Stop();
        game.RunFor(.1f);
        Assert.Equal(1, ended);
        play.Fade(0, 1, 1, _ => ended++);
        Assert.Equal(1, ended);
    }

    [Fact]
    public void DecoratorsActInTurn()
    {
        using var game = new SoundFixture();
        var source = game.AddSource(
            Asset(),
            new OskelSoundFadeInDecorator { Duration = 1, FadeTo = .6f },
            new OskelSoundDelayedPlayDecorator { Delay = .5f },
            new OskelSoundDelayedPlayDecorator()
        );
        source.Play();
        game.RunFor(.4f);
        Assert.Empty(game.Log.Sounds);

        // The delay of .5 has just passed, so the fade is about .05 s old and the gain near .6 *
        // .05 = .03. Had the fade run during the delay, the gain would be near .33.
        game.RunFor(.15f);
        Assert.InRange(game.Log.Sounds[0].Settings.Gain, 0, .1f);
        game.RunFor(1.1f);
        Assert.Equal(.6f, game.Log.Sounds[0].Settings.Gain);
    }

    [Fact]
    public void APlayThatStillWaitsNeverComesWhenItsSourceGoesOutOfUse()
    {
        using var game = new SoundFixture();
        var source = game.AddSource(Asset());
        // Two kinds of wait are open: a task from the source, and an object whose constructor
        // starts the wait. Both would come due one second after the release.
        var play = source.PlayDelayedAsync(2);
        _ = new SoundDelayedPlay(source, 2);
        game.RunFor(1);
        source.GetLifetime().Release();
        game.RunFor(2);

        // The task ends normally instead of failing or hanging, so a caller who awaits it goes on
        // although no sound came.
        Assert.True(play.IsCompletedSuccessfully);
        Assert.Empty(game.Log.Sounds);
    }

    [Fact]
    public void ADelayedPlayComesInGameTime()
    {
        using var game = new SoundFixture();
        var source = game.AddSource(Asset());
        ISoundStreamer? started = null;
        _ = new SoundDelayedPlay(source, 1);
        _ = new SoundDelayedPlay(source, 2, play => started = play);
        game.Game.Clock.Scale = 0;
        game.RunFor(3);
        Assert.Empty(source.Streamers);

        game.Game.Clock.Scale = 1;
        game.RunFor(1.5f);
        // At 1.5 s of game time the first delay is over and the second is not.
        Assert.Equal((1, null), (source.Streamers.Count, started));
        game.RunFor(1);
        Assert.Equal([source.Streamers[1]], [started]);
    }

    [Fact]
    public async Task ACallerWhoWaitsForARoutineHearsHowItEnded()
    {
        // The exception for 3 comes after the last yield, hence in a later frame and not in the
        // call that starts the routine, so the task has to carry it.
        static IEnumerator<Wait> Count(int frames)
        {
            for (int frame = 0; frame < frames; frame++)
                yield return Wait.Frame;
            if (frames == 3)
                throw new TimeoutException();
        }
        using var game = new SoundFixture();
        var runner = game.AddSource(Asset()).GetCoroutineRunner();
        // The counts give three endings: 2 runs out (true), 3 throws (the task faults), and 100 is
        // still counting when StopAll cuts it off (false, without an exception).
        Task<bool>[] routines = [.. new[] { 2, 3, 100 }.Select(frames => runner.StartCoroutineAsTask(Count(frames)))];
        game.RunFor(.5f);
        runner.StopAll();

        Assert.True(await routines[0]);
        await Assert.ThrowsAsync<TimeoutException>(() => routines[1]);
        Assert.False(await routines[2]);
    }

    [Fact]
    public void RepeatedSoundsDifferWithinTheirDeviation()
    {
        using var game = new SoundFixture();
        var source = game.AddSource(
            Asset(),
            new OskelRandomVolumeAndPitchDecorator { VolumeDeviation = .1f, PitchDeviation = .2f }
        );
        source.SoundSettings.Volume = .5f;
        ISoundSettings[] settings = [.. Enumerable.Range(0, 20).Select(_ => game.Play(source).Settings)];

        Assert.All(settings, play => Assert.InRange(play.Volume, .4f, .6f));
        Assert.All(settings, play => Assert.InRange(play.Pitch, .8f, 1.2f));
        // The ranges would also hold if nothing varied, so more than ten different pitches are
        // asked of twenty plays.
        Assert.True(settings.Select(play => play.Pitch).Distinct().Count() > 10);
    }

    /// <summary>The greedy source also comes back while its last sound is still fading.</summary>
    [Fact]
    public void LifetimesUseAndReleaseTheirSource()
    {
        using var game = new SoundFixture();
        var greedy = game.AddSource(Asset(), new OskelSoundGreedyLifetime(), new OskelSoundPlayOnUse());
        greedy.GameObject.Add(new OskelSoundFadeOutReleaseAction { FadeOutDuration = .2f });
        Assert.Single(greedy.Streamers);
        // No step lies between off and on. The release starts a fade of .2 s and the new use
        // starts a second sound beside it; after .4 s two sounds are logged and one still plays.
        greedy.GameObject.SetActive(false);
        greedy.GameObject.SetActive(true);
        game.RunFor(.4f);
        Assert.Equal(2, game.Log.Sounds.Count);
        Assert.Single(game.Log.Playing);
        greedy.StopAllStreamers();

        var steady = game.AddSource(Asset(), new OskelSoundStopReleaseAction(), new OskelSoundDefaultLifetime());
        game.Step();
        var play = game.Play(steady);
        // Under the default lifetime, switching the object off does not release the source.
        // Destroying it does, and the stop action then ends the play.
        steady.GameObject.SetActive(false);
        game.Step();
        Assert.True(play.IsPlaying);
        steady.GameObject.Destroy();
        game.Step();
        Assert.False(play.CanEditSound);
        Assert.False(steady.GetLifetime().IsUsed);
    }

    [Fact]
    public void ANewPlayStopsTheOneBeforeButATurnOfALoopDoesNot()
    {
        using var game = new SoundFixture();
        var source = game.AddSource(Asset(.2f), new OskelStopToPlayNew());
        source.SoundSettings.Loop = true;
        var first = game.Play(source);
        // This covers two full turns of the .2 s clip, at .2 and .4.
        game.RunFor(.5f);
        Assert.True(first.IsPlaying);

        var second = game.Play(source);
        Assert.False(first.CanEditSound);
        Assert.True(second.IsPlaying);
    }

    [Fact]
    public void SomeAssetsHaveSettingsOfTheirOwn()
    {
        using var game = new SoundFixture();
        var special = Asset();
        var source = game.AddSource(
            Asset(),
            new OskelOverrideSettingsForAssets
            {
                Targets = [special],
                OverrideSettings = new OskelSoundSettings { Volume = .3f },
            }
        );

        Assert.Equal(1, game.Play(source).Settings.Volume);
        Assert.Equal(.3f, game.Play(source, special).Settings.Volume);
    }

    [Fact]
    public void AssociatedAssetsStayInMemoryWithTheirSource()
    {
        using var game = new SoundFixture();
        var extra = Asset();
        // The asset is listed twice, yet one release must free it, so uses taken and given back
        // have to match.
        var source = game.AddSource(Asset(), new OskelExtraAssociatedAssets { AssociatedAssets = [extra, extra] });
        var users = OskelSoundsManager.Instance!.GetSoundAssetUser();
        Assert.True(users.IsUsed(extra));

        source.GetLifetime().Release();
        Assert.False(users.IsUsed(extra));
        source.GetLifetime().Use();
        source.GameObject.Destroy();
        game.Step();
        Assert.False(users.IsUsed(extra));
    }

    /// <summary>
    /// The sounds of fifty pieces of ore in a row first climb, then go up and down. After a pause the tune begins
    /// again.
    /// </summary>
    [Fact]
    public void QuickPlaysClimbAScaleButNeverGetShrill()
    {
        using var fixture = new SoundFixture();
        var asset = OskelSoundAsset.New(SoundFixture.Clip("ore", 5));
        var source = fixture.AddSource(asset, new RisingPitch { HighestStep = 5, Pause = .3f });

        float[] pitches = [.. Enumerable.Range(0, 50).Select(_ => fixture.Play(source).Settings.Pitch)];

        // Six plays cover steps 0 to 5. Sorting alone would allow equal neighbours; the check of
        // pairs below rules them out.
        Assert.Equal(pitches[..6].Order(), pitches[..6]);
        // Pitch 2 is an octave above 1, and .001 leaves room for rounding.
        Assert.All(pitches, pitch => Assert.InRange(pitch, 1, 2.001f));
        Assert.All(pitches.Zip(pitches[1..]), pair => Assert.NotEqual(pair.First, pair.Second));
        fixture.RunFor(.4f);
        Assert.Equal(1, fixture.Play(source).Settings.Pitch);
    }
}

/*
 * Checks OskelSoundSourceCompatibilityWrapper, which plays and stops the source on its own game
 * object through simple calls, and SoundsController, which switches all audio. Add puts source and
 * wrapper on one object in the active scene; tests then call PlaySound and StopSound and follow
 * the result through LastPlayedSound, the source's streamers or the log. Several tests end the
 * object, the manager or the load in the middle of a play, to show what is left playing and which
 * assets stay in use.
 */
namespace Oskel.Tests;

public sealed class CompatibilityWrapperTests
{
    private static OskelSoundSourceCompatibilityWrapper Add(SoundFixture game, AudioClipReference clip) =>
        Add(game.Game, clip);

    /// <summary>
    /// Takes a plain Game so that the test of the saved switch can also add a source to its second
    /// game. No lifetime is added and Use is not called, so PlaySound has to see to that.
    /// </summary>
    private static OskelSoundSourceCompatibilityWrapper Add(Game game, AudioClipReference clip)
    {
        var wrapper = new OskelSoundSourceCompatibilityWrapper();
        var source = new OskelSoundSource { SoundAsset = OskelSoundAsset.New(clip) };
        game.Scenes.Active.Add(new GameObject("Source") { source, wrapper });
        return wrapper;
    }

    [Fact]
    public void ItPutsItsSourceInUseAndStopsTheNewestPlay()
    {
        using var game = new SoundFixture();
        var wrapper = Add(game, SoundFixture.Clip("a", 5));
        ISoundStreamer? first = null;
        // Nothing has played yet, and the stop must pass without an error.
        wrapper.StopSound();
        wrapper.PlaySound(streamer => first = streamer);
        wrapper.PlaySound(-1);
        Assert.NotSame(first, wrapper.LastPlayedSound);

        // LastPlayedSound stays on the stopped play, so the second stop does not fall back to the
        // older one, which goes on playing.
        wrapper.StopSound();
        wrapper.StopSound();
        Assert.True(first!.IsPlaying);
        wrapper.PlaySound();
        wrapper.StopAllSounds();
        Assert.Empty(wrapper.ReferencedSoundSource.Streamers);
    }

    [Fact]
    public void SoundsFadeInAndOut()
    {
        using var game = new SoundFixture();
        var wrapper = Add(game, SoundFixture.Clip("a", 5));
        wrapper.PlaySound(.5f);
        Assert.Equal(0, wrapper.LastPlayedSound!.Settings.Volume);
        game.RunFor(.55f);
        Assert.Equal(1, wrapper.LastPlayedSound.Settings.Volume);

        wrapper.StopSound(.5f);
        game.RunFor(.25f);
        // Half of the .5 s fade has passed, so the volume is near .5; the bounds leave room for
        // the length of a frame.
        Assert.InRange(wrapper.LastPlayedSound.Settings.Volume, .4f, .6f);
        game.RunFor(.3f);
        Assert.False(wrapper.LastPlayedSound.CanEditSound);
    }

    /// <summary>
    /// A request to stop also reaches plays that still wait for their clip, but only if something is playing already.
    /// </summary>
    [Theory]
    [InlineData(false, true)]
    [InlineData(true, false)]
    public void AStopReachesWhatIsAboutToStart(bool somethingPlays, bool isHeard)
    {
        using var game = new SoundFixture();
        var late = new LateClip("late");
        var wrapper = Add(game, late);
        wrapper.ReferencedSoundSource.GetLifetime().Use();
        if (somethingPlays)
            game.Play(wrapper.ReferencedSoundSource, OskelSoundAsset.New(SoundFixture.Clip("a")));
        bool hasStarted = false;
        wrapper.PlaySound(_ => hasStarted = true);
        wrapper.StopSound();

        late.Arrive();
        game.RunFor(.05f);
        // The play starts in both cases. A stop that reaches it ends it after its start, so the
        // callback alone does not tell whether it is heard.
        Assert.True(hasStarted);
        Assert.Equal(isHeard, wrapper.LastPlayedSound!.CanEditSound);
    }

    [Fact]
    public void TheSwitchIsSavedAndSilenceOnTopOfItPasses()
    {
        using var game = new SoundFixture();
        Assert.False(SoundsController.InstanceExist);
        var sounds = SoundsController.Instance;
        Assert.True(sounds.IsAudioOn);
        sounds.Muted = true;
        Assert.Equal(0, game.Game.Audio.Volume);
        sounds.Muted = false;
        Assert.Equal(1, game.Game.Audio.Volume);

        sounds.IsAudioOn = false;
        // Muted also reads true while the switch is off, so clearing it cannot bring the sound
        // back.
        sounds.Muted = false;
        Assert.True(sounds.Muted);

        // This is the next start on the same device.
        Preferences.Save();
        var folders = Application.Folders;
        using var next = new Game { LogErrors = false };
        // The new game must read the preferences that were just saved, so it gets the folders of
        // the first one.
        Application.Folders = folders;
        Add(next, SoundFixture.Clip("a")).PlaySound();
        // The volume is checked before the controller is touched in this game, so the saved switch
        // took effect without the test asking for it.
        Assert.Equal(0, next.Audio.Volume);
        Assert.False(SoundsController.Instance.IsAudioOn);
    }

    [Fact]
    public void WhatPlaysAfterTheEndOfItsObjectIsHeardAndLeavesNothingBehind()
    {
        using var game = new SoundFixture();
        var wrapper = Add(game, SoundFixture.Clip("a"));
        // The asset is fetched while the object still exists, for the check at the end.
        var asset = wrapper.ReferencedSoundSource.SoundAsset!;
        wrapper.GameObject.Destroy();
        game.Step();

        wrapper.PlaySound();
        game.RunFor(1);

        Assert.Single(game.Log.Sounds);
        Assert.False(OskelSoundsManager.Instance!.GetSoundAssetUser().IsUsed(asset));
    }

    [Fact]
    public void ALoopEndsWithItsObjectEvenWherePausedAndInUseElsewhere()
    {
        using var game = new SoundFixture();
        var asset = OskelSoundAsset.New(SoundFixture.Clip("air"));
        var scene = game.Game.Scenes.Active;
        // Three loops share one asset, two of them under the object that is destroyed. The third
        // shows that the end of one object does not stop the asset elsewhere.
        var old = scene.Add(new GameObject("Old") { asset.ToLoop(out var playing), asset.ToLoop(out var paused) });
        scene.Add(asset.ToLoop(out var next));
        foreach (var sound in (OskelSoundSourceCompatibilityWrapper[])[playing, paused, next])
            sound.PlaySound();
        // A paused play does not run to the end of its clip, so it has to be ended by its object.
        paused.LastPlayedSound!.Pause();

        old.Destroy();
        game.RunFor(2);

        Assert.Equal((false, false), (playing.LastPlayedSound!.CanEditSound, paused.LastPlayedSound.CanEditSound));
        Assert.True(next.LastPlayedSound!.IsPlaying);
    }

    [Fact]
    public void ASourceThatCameBackBeforeItsLastSoundEndedPlaysAtOnceAndStopsAgain()
    {
        using var game = new SoundFixture();
        var wrapper = Add(game, SoundFixture.Clip("a", 5));
        // A looping sound does not end by itself, so the silence at the end must come from the
        // release.
        wrapper.GetSoundReference().SoundSettings.Loop = true;
        wrapper.GameObject.Add(new OskelSoundGreedyLifetime());
        wrapper.GameObject.Add(new OskelSoundFadeOutReleaseAction { FadeOutDuration = .2f });
        wrapper.PlaySound();
        wrapper.GameObject.Active = false;
        wrapper.GameObject.Active = true;

        wrapper.PlaySound();
        game.Step();

        // The old sound is still fading while the new one plays. Switching the object off again
        // must end both within .3 s.
        Assert.Equal(2, game.Log.Playing.Count());
        wrapper.GameObject.Active = false;
        game.RunFor(.3f);
        Assert.Empty(game.Log.Playing);
    }

    [Fact]
    public void EverythingFallsSilentWithTheManager()
    {
        using var game = new SoundFixture();
        var wrapper = Add(game, SoundFixture.Clip("a", 5));
        wrapper.PlaySound();
        game.Game.Scenes.Find<OskelSoundsManager>()!.GameObject.Destroy();
        Assert.Null(OskelSoundsManager.Instance);
        game.Step();

        Assert.False(wrapper.LastPlayedSound!.CanEditSound);
        // Without a manager a play is dropped quietly: no exception and no sound.
        wrapper.PlaySound();
        game.Step();
        Assert.Empty(game.Log.Playing);
    }

    [Fact]
    public void ALoopThatIsStillBeingLoadedWhenItsObjectEndsNeverBegins()
    {
        using var game = new SoundFixture();
        var late = new LateClip("late");
        var asset = OskelSoundAsset.New(late, 1);
        var loop = game.Game.Scenes.Active.Add(asset.ToLoop(out var sound));
        sound.PlaySound();
        loop.Destroy();
        game.Step();

        late.Arrive();
        game.RunFor(.1f);

        Assert.Empty(game.Log.Sounds);
        // The abandoned load must also give up its use of the asset, or the asset would stay in
        // use with no sound to end it.
        Assert.False(OskelSoundsManager.Instance!.GetSoundAssetUser().IsUsed(asset));
    }
}

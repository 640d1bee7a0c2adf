/*
 * Checks whose voice is heard when several want to speak. VoicePlayer takes lines through
 * PlayVoice and orders them by the priority of their source, where a lower number matters more.
 * The constructor sends the game's audio to a SoundLog, from which Heard joins the clip names in
 * order. A clip of 48000 samples lasts about a second, and the times in the tests rest on that.
 * Some tests speak directly through an AudioSource, past the queue of the player.
 */
using Oskel;

namespace Torvik.Commentary.Tests;

public sealed class VoicePlayerTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance of the class for each test, so queue and log start empty.
    /// </summary>
    private readonly TestGame _game = new();
    private readonly SoundLog _log = new();
    private readonly VoicePlayer _player = new();

    public VoicePlayerTests()
    {
        _game.Game.Audio.Output = _log;
        _game.Add(_player);
        _game.Step();
    }

    private string Heard => string.Concat(_log.Sounds.Select(sound => sound.Clip));

    public void Dispose() => _game.Dispose();

    [Fact]
    public void OneSpeaksAtATimeAndTheOthersWait()
    {
        var mouth = Mouth(128);
        foreach (var name in (string[])["A", "B", "C"])
            _player.PlayVoice(mouth, Line(name));
        _game.RunFor(.5f);
        Assert.Equal("A", Heard);

        // Switching off refuses new lines such as D, but B and C were accepted before and are
        // still spoken.
        _player.IsOn = false;
        _player.PlayVoice(mouth, Line("D"));
        _game.RunFor(4);
        Assert.Equal("ABC", Heard);
    }

    [Fact]
    public void NobodyElseIsTalkedOver()
    {
        var captive = new AudioSource();
        _game.Add(captive);
        captive.Speak(new AudioClip("Help", new short[48000])).Forget();
        _game.Step();
        _player.PlayVoice(Mouth(128), Line("A"));
        // "Help" did not come through the player and still runs after 0.7 s, so A has to wait for
        // its end.
        _game.RunFor(.7f);
        Assert.Equal("Help", Heard);

        _game.RunFor(1);
        Assert.Equal("HelpA", Heard);
    }

    [Fact]
    public void WithVoicesOffNobodyIsHeard()
    {
        // The switch also holds for clips that go straight to an AudioSource.
        _player.IsOn = false;
        var captive = new AudioSource();
        _game.Add(captive);
        captive.Speak(new AudioClip("Help", new short[48000])).Forget();
        _game.RunFor(.5f);
        Assert.Equal("", Heard);
    }

    /// <summary>Otherwise a player who clicks through a talk would hear a line that he has skipped.</summary>
    [Fact]
    public void ALineThatComesLateIsNotSaidAfterTheNext()
    {
        var speaker = new AudioSource();
        _game.Add(speaker);
        var late = new Late();
        speaker.Speak(late).Forget();
        speaker.Speak(new AudioClip("B", new short[48000])).Forget();
        _game.Step();
        // A finishes loading only after B was asked for on the same source, so it must be dropped
        // and not played late.
        late.Clip.SetResult(new AudioClip("A", new short[48000]));
        _game.RunFor(.5f);
        Assert.Equal("B", Heard);
    }

    [Fact]
    public void WhatMattersMoreComesFirstAndTheRestIsForgotten()
    {
        _player.PlayVoice(Mouth(128), Line("A"));
        _game.RunFor(.3f);
        _player.PlayVoice(Mouth(128), Line("B"));
        _player.PlayVoice(Mouth(64), Line("C"));
        // C with 64 outranks the waiting B with 128 and drives it out. D with 200 matters less
        // than C, so it queues behind it and drives out nothing. A has already played too long to
        // be cut off.
        _player.PlayVoice(Mouth(200), Line("D"));
        _game.RunFor(5);
        Assert.Equal("ACD", Heard);
    }

    [Theory]
    [InlineData(.1f, .35f)]
    [InlineData(.3f, 1)]
    public void WhatMattersMoreCutsInOnlyAtTheBeginning(float after, float start)
    {
        _player.PlayVoice(Mouth(128), Line("A"));
        _game.RunFor(after);
        // Starts are measured from the start of A. After 0.1 s B cuts in and begins at about 0.35
        // s; after 0.3 s it waits for A to end at about 1 s.
        var started = _log.Sounds[0].StartedAt;
        _player.PlayVoice(Mouth(64), Line("B"));
        _game.RunFor(3);

        Assert.Equal("AB", Heard);
        Assert.InRange(_log.Sounds[1].StartedAt - started, start - .06f, start + .06f);
    }

    /// <summary>The new remark is asked for while the first one fades, or in the pause after it.</summary>
    [Theory]
    [InlineData(.03f)]
    [InlineData(.15f)]
    public void WhatIsAskedForWhileAnotherCutsInWaitsForItsEnd(float after)
    {
        _player.PlayVoice(Mouth(128), Line("A"));
        _game.RunFor(.05f);
        _player.PlayVoice(Mouth(64), Line("B"));
        _game.RunFor(after);
        // C outranks B, but B has already been chosen to follow A and must not be lost. C
        // therefore starts only when B has played its full second.
        _player.PlayVoice(Mouth(32), Line("C"));
        _game.RunFor(4);

        Assert.Equal("ABC", Heard);
        Assert.InRange(_log.Sounds[2].StartedAt - _log.Sounds[1].StartedAt, 1, 1.2);
    }

    /// <summary>Otherwise one broken sound would silence the digger for good.</summary>
    [Fact]
    public void ALineThatCannotBePlayedHoldsNobodyUp()
    {
        var mouth = Mouth(128);
        _player.PlayVoice(mouth, OskelSoundAsset.New<SingleClipReferencePicker>([new Missing()]));
        _game.RunFor(.2f);
        _player.PlayVoice(mouth, Line("B"));
        _game.RunFor(1);
        // The failed load is expected to raise an error, which is collected here so that the test
        // can go on to what was heard.
        _game.TakeErrors();
        Assert.Equal("B", Heard);
    }

    private static OskelSoundAsset Line(string name) => OskelSoundAsset.New(new AudioClip(name, new short[48000]));

    /// <summary>
    /// Puts the source on an object of its own, so two calls give two speakers, and runs a frame so
    /// that it is in the game before it is used.
    /// </summary>
    private OskelSoundSource Mouth(byte priority)
    {
        var source = new OskelSoundSource { SoundSettings = new OskelSoundSettings { Priority = priority } };
        _game.Add(new GameObject("Mouth") { source, new OskelSoundDefaultLifetime() });
        _game.Step();
        return source;
    }

    /// <summary>
    /// A clip whose loading ends when the test sets the result of Clip, which lets another line
    /// overtake it.
    /// </summary>
    private sealed class Late : AudioClipReference
    {
        public readonly TaskCompletionSource<AudioClip> Clip = new();

        public override string Name => "late";

        public override Task<AudioClip> LoadAsync() => Clip.Task;
    }

    /// <summary>
    /// A clip whose loading fails through its task and not by an exception from the call itself, so
    /// the error appears only when the task is awaited.
    /// </summary>
    private sealed class Missing : AudioClipReference
    {
        public override string Name => "missing";

        public override Task<AudioClip> LoadAsync() => Task.FromException<AudioClip>(new IOException("There is none."));
    }
}

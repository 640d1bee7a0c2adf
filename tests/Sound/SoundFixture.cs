namespace Oskel.Tests;

/// <summary>A game that plays into a log. The clips of its sources last a quarter of a second.</summary>
internal sealed class SoundFixture : IDisposable
{
    public const float ClipSeconds = .25f;
    private readonly TestGame _game = new();

    public SoundFixture() => _game.Game.Audio.Output = Log;

    public SoundLog Log { get; } = new();
    public Game Game => _game.Game;

    public static AudioClip Clip(string name, float seconds = ClipSeconds) =>
        new(name, new short[(int)(seconds * 48000)]);

    public static AudioClipReference[] Clips(params string[] names) =>
        [.. names.Select(name => (AudioClipReference)Clip(name))];

    /// <summary>Adds a source with the given add-ons. It is in use from the start.</summary>
    public OskelSoundSource AddSource(ISoundAsset? asset, params Component[] others)
    {
        var source = new OskelSoundSource { SoundAsset = asset };
        var owner = new GameObject("Source") { source };
        foreach (var other in others)
            owner.Add(other);
        _game.Add(owner);
        source.GetLifetime().TryUse();
        return source;
    }

    /// <summary>Plays a sound that starts within the call, and returns its handle.</summary>
    public ISoundStreamer Play(ISoundSource source, ISoundAsset? asset = null)
    {
        ISoundStreamer? started = null;
        source.Play(asset, streamer => started = streamer);
        return started ?? throw new InvalidOperationException("Nothing has started.");
    }

    public void Step() => _game.Step();

    public void RunFor(float seconds) => _game.RunFor(seconds);

    public Exception[] TakeErrors() => _game.TakeErrors();

    public void Dispose() => _game.Dispose();
}

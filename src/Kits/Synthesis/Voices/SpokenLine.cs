namespace Kits;

/// <summary>A murmured line. It is made when it is first needed, which takes a few milliseconds.</summary>
public sealed class SpokenLine(string text, VoiceCharacter voice) : AudioClipReference
{
    private readonly Lazy<Task<AudioClip>> _clip = new(() =>
        Task.Run(() => new AudioClip(text, [Murmur.Say(text, voice)]))
    );

    public override string Name => text;

    public override Task<AudioClip> LoadAsync() => _clip.Value;
}

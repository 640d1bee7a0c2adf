namespace Engine;

/// <summary>Names a clip that is loaded when it is needed.</summary>
public abstract class AudioClipReference : ISharedData
{
    public abstract string Name { get; }

    /// <summary>Complete at once when the clip is in memory.</summary>
    public abstract Task<AudioClip> LoadAsync();

    public override string ToString() => Name;

    /// <summary>A clip that is in memory anyway.</summary>
    public static implicit operator AudioClipReference(AudioClip clip) => new Loaded(clip);

    private sealed class Loaded(AudioClip clip) : AudioClipReference
    {
        private readonly Task<AudioClip> _clip = Task.FromResult(clip);

        public override string Name => clip.Name;

        public override Task<AudioClip> LoadAsync() => _clip;
    }
}

namespace Oskel;

/// <summary>Base of the add-ons of sound sources. They are created after the sources.</summary>
[Order(OskelConstants.ExecutionOrder.Component)]
public abstract class OskelSoundComponent : Component, ISoundComponent
{
    /// <summary>The source that it works on; null for the one on its own object.</summary>
    public OskelSoundSource? SoundSource { get; set; }

    public ISoundSource ReferencedSoundSource => GetSoundReference();

    /// <summary>
    /// Raised when the source is put in use. A handler that is added while it is in use is called at once.
    /// </summary>
    public event Action OnReferencedSoundUsed
    {
        add => SubscribeToUseOrInvokeImmediately(value);
        remove => ReferencedSoundSource.OnUsed -= value;
    }

    public event Action<IReadOnlyList<ISoundStreamer>> OnReferencedSoundReleased
    {
        add => ReferencedSoundSource.OnReleased += value;
        remove => ReferencedSoundSource.OnReleased -= value;
    }

    public OskelSoundSource GetSoundReference() => SoundSource ??= Need<OskelSoundSource>();

    protected void SubscribeToUseOrInvokeImmediately(Action onUsed)
    {
        ReferencedSoundSource.OnUsed += onUsed;
        if (!ReferencedSoundSource.GetLifetime().CanBeUsed)
            onUsed();
    }
}

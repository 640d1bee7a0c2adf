namespace Oskel;

/// <summary>Base of components that decide what happens to the plays of a source when that is released.</summary>
public abstract class OskelSoundReleaseAction : OskelSoundComponent
{
    protected override void OnCreate() => OnReferencedSoundReleased += Released;

    protected override void OnDestroy() => OnReferencedSoundReleased -= Released;

    /// <param name="streamers">The plays that are still heard. The list shrinks as they stop.</param>
    protected abstract void Released(IReadOnlyList<ISoundStreamer> streamers);
}

using Oskel;

namespace Torvik.Collectables;

/// <summary>Plays a sound when the thing on the same object is taken.</summary>
public sealed class CollectableSound : Component
{
    private ICollectable _collectable = null!;

    public required OskelSoundSourceCompatibilityWrapper Sound { get; init; }

    protected override void OnCreate()
    {
        _collectable = Need<ICollectable>();
        _collectable.Collected += PlayKeyCollectSound;
    }

    protected override void OnDestroy() => _collectable.Collected -= PlayKeyCollectSound;

    private void PlayKeyCollectSound(ICollectable collectable) => Sound.PlaySound();
}

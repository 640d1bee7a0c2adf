using Torvik.Collectables;
using Torvik.Mining;

namespace Torvik.Caves;

/// <summary>
/// Contains a collectable that a cave has only once. When it was taken, it never comes back at that difficulty.
/// </summary>
public sealed class CollectableSaveContainer : Component
{
    /// <summary>Seconds until the largest chest has let out all of its content.</summary>
    private const float SecondsToVanish = 7;

    private BoolSaveContextProperty _isCollected = null!;
    private ICollectable? _collectable;

    protected override void OnCreate()
    {
        _isCollected = new BoolSaveContextProperty(this, CaveKeys.Of(this, "collectable"));
        _collectable = GetInChildren<ICollectable>(inactive: true);
        if (_isCollected.Value)
            GameObject.Destroy();
    }

    protected override void OnEnable()
    {
        if (_collectable != null)
            _collectable.Collected += OnCollected;
    }

    protected override void OnDisable()
    {
        if (_collectable != null)
            _collectable.Collected -= OnCollected;
    }

    private void OnCollected(ICollectable collectable)
    {
        _isCollected.Settle(true);
        GameObject.Destroy(SecondsToVanish);
    }
}

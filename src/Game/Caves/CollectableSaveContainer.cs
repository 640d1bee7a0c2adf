using Torvik.Collectables;
using Torvik.Mining;

namespace Torvik.Caves;

/// <summary>Round a collectable that a cave has only once. When taken, it never comes back at that difficulty.</summary>
public sealed class CollectableSaveContainer : Component
{
    /// <summary>Until the largest chest has let everything out.</summary>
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

using Torvik.Hero;
using Torvik.Mining;

namespace Torvik.Machines;

/// <summary>A chest that stays shut until the player brings its key from another place. He keeps the key.</summary>
public sealed class LockedChest : Component
{
    private BoolSaveContextProperty _hasKey = null!;

    public required PlayerDetector Key { get; init; }

    /// <summary>The shut chest, which notices the player.</summary>
    public required PlayerDetector Locked { get; init; }

    /// <summary>The open chest, which is inactive until then; it opens by itself.</summary>
    public required GameObject Chest { get; init; }

    public Signal OnKeyTaken { get; } = [];

    /// <summary>Raised when the player has come without the key.</summary>
    public Signal OnRefused { get; } = [];

    public Signal OnUnlocked { get; } = [];

    protected override void OnCreate()
    {
        _hasKey = new BoolSaveContextProperty(this, CaveKeys.Of(this, "key"));
        Key.GameObject.Active = !_hasKey.Value;
    }

    protected override void OnEnable()
    {
        Key.Detected.Add(TakeKey);
        Locked.Detected.Add(TryOpen);
    }

    protected override void OnDisable()
    {
        Key.Detected.Remove(TakeKey);
        Locked.Detected.Remove(TryOpen);
    }

    private void TakeKey()
    {
        _hasKey.Settle(true);
        Key.GameObject.Active = false;
        OnKeyTaken.Raise();
    }

    private void TryOpen()
    {
        if (!_hasKey.Value)
        {
            OnRefused.Raise();
            return;
        }
        Locked.GameObject.Active = false;
        Chest.Active = true;
        OnUnlocked.Raise();
    }
}

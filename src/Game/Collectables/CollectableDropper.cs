using Torvik.Caves;

namespace Torvik.Collectables;

/// <summary>Puts collectables from a pool where it is, until enough of them have been taken.</summary>
public class CollectableDropper : Component
{
    private readonly List<GenericCollectable> _dropped = new(8);
    private IDataProperty<int>? _collectedAmount;
    private Action? _droppedAction;

    public bool CanDrop { get; set; } = true;

    public PoolData CollectableAsset { get; set; } = null!;

    /// <summary>Once this many have been taken, it drops no more.</summary>
    public int CollectLimit { get; set; } = 1;

    /// <summary>
    /// True if it remembers for ever what was taken. Its object's name is the key, so it must be unique in the game.
    /// </summary>
    public bool SaveCollected { get; set; }

    public bool DropAsChild { get; set; }

    /// <summary>True if it takes back what still lies about when it is destroyed.</summary>
    public bool DestroyDropOnDestroy { get; set; }

    public event Action<ICollectable>? Collected;

    public int DroppedCount => _dropped.Count;

    public int CollectedAmount => Saved.Value;

    private IDataProperty<int> Saved =>
        _collectedAmount ??= DataSaveManager.Instance.GetProperty($"{Name}_collected", 0);

    public void Drop() => Drop(1);

    /// <param name="onDropped">Called for this drop and all later ones.</param>
    public void Drop(Action onDropped)
    {
        _droppedAction = onDropped;
        Drop();
    }

    public void Drop(int amount)
    {
        if (!CanDrop || CollectedAmount >= CollectLimit)
            return;

        for (var i = 0; i < amount; i++)
            DropOne();
        // The body that has dropped them may be back in its pool when the cave goes. Then they would lie in the next
        // cave, too.
        if (!DropAsChild)
            CaveLoader.LoadedCave?.Destroyed.Register(ReturnAllToPool);
    }

    public void ReturnAllToPool()
    {
        for (var i = _dropped.Count - 1; i >= 0; i--)
            Return(_dropped[i]);
    }

    /// <summary>Gets a collectable ready that has just been dropped.</summary>
    protected virtual void OnCollectableDropped(GenericCollectable collectable) { }

    protected override void OnDestroy()
    {
        if (DestroyDropOnDestroy)
            ReturnAllToPool();
    }

    private void DropOne()
    {
        var parent = DropAsChild ? GameObject : null;
        var collectable = Pools.Get<GenericCollectable>(CollectableAsset, parent, at: Transform.Position);
        OnCollectableDropped(collectable);
        _dropped.Add(collectable);
        collectable.Collected += OnCollected;
        _droppedAction?.Invoke();
    }

    private void OnCollected(ICollectable collectable)
    {
        if (SaveCollected)
            Saved.Value++;
        Collected?.Invoke(collectable);
        Return((GenericCollectable)collectable);
    }

    protected void Return(GenericCollectable collectable)
    {
        collectable.Collected -= OnCollected;
        _dropped.Remove(collectable);
        Pools.TryReturn(CollectableAsset, collectable);
    }
}

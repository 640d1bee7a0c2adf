using Torvik.Collectables;

namespace Torvik.Levels;

/// <summary>Throws out experience from a pool, and takes each piece back some time after it was taken.</summary>
public sealed class LevelCollectableDropper : Dropper<LevelCollectable>
{
    private const float SecondsToVanish = 3;

    private int _expAmountToAdd;

    public void DropExp(int exp)
    {
        _expAmountToAdd = exp;
        Drop(1);
    }

    protected override void OnDropped(LevelCollectable dropped)
    {
        dropped.SetAmount(_expAmountToAdd);
        dropped.Collected += DroppedOnCollected;
    }

    /// <summary>Takes back pieces that nobody has taken: they would lie in the next cave, too.</summary>
    protected override void OnDestroy()
    {
        foreach (var star in Dropped)
            Pools.TryReturn(ObjectsPool, star.GameObject);
    }

    private void DroppedOnCollected(ICollectable collectable)
    {
        collectable.Collected -= DroppedOnCollected;
        // If the player takes it on his way out of a cave, the object that has thrown it is already inactive.
        if (GameObject.IsActive)
            Later(SecondsToVanish, () => Pools.TryReturn(ObjectsPool, collectable.GameObject));
        else
            Pools.TryReturn(ObjectsPool, collectable.GameObject);
    }
}

using Torvik.Combat;

namespace Torvik.Collectables;

/// <summary>Lets the <see cref="CollectableDropper"/> beside it drop something when its object is beaten.</summary>
public sealed class DropOnDead : Component
{
    private IHealth _health = null!;
    private int _dropCount;

    /// <summary>How often it drops something in one life: a hit on a beaten enemy reports its death again.</summary>
    public int DropLimit { get; set; } = 1;

    protected override void OnCreate()
    {
        _health = Need<IHealth>();
        _health.Died += Drop;
    }

    protected override void OnEnable() => _dropCount = 0;

    protected override void OnDestroy() => _health.Died -= Drop;

    private void Drop(IHealth health)
    {
        if (_dropCount++ < DropLimit)
            Need<CollectableDropper>().Drop();
    }
}

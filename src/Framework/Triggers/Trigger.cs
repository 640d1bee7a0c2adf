namespace Velmora;

/// <summary>
/// A volume that reports when a visitor is in it. It counts one visitor: the first one that leaves ends the visit.
/// </summary>
public abstract class Trigger : Component
{
    private Collider? _visitor;

    public event Action? Entered;
    public event Action? Exited;

    public bool IsInside { get; private set; }

    /// <summary>Handles a collider as if it had left the volume.</summary>
    public void ForceTriggerExit(Collider collider) => OnTriggerExit(collider);

    protected abstract bool CanTrigger(Collider collider);

    protected virtual void InternalTriggerEnter(Collider collider) { }

    protected virtual void InternalTriggerExit(Collider collider) { }

    protected override void OnTriggerEnter(Collider other)
    {
        if (IsInside && _visitor.Exists() || !CanTrigger(other))
            return;

        // A visitor that was destroyed inside has never reported its exit.
        if (IsInside)
            Leave(_visitor!);
        (IsInside, _visitor) = (true, other);
        InternalTriggerEnter(other);
        Entered?.Invoke();
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (IsInside && CanTrigger(other))
            Leave(other);
    }

    protected override void OnDisable() => IsInside = false;

    private void Leave(Collider visitor)
    {
        (IsInside, _visitor) = (false, null);
        InternalTriggerExit(visitor);
        Exited?.Invoke();
    }
}

namespace Velmora;

/// <summary>
/// A volume that tells when somebody is in it. It counts one visitor: the first who leaves ends the visit.
/// </summary>
public abstract class Trigger : Component
{
    public event Action? Entered;
    public event Action? Exited;

    protected bool IsInside { get; private set; }

    /// <summary>Handles a collider as if it had left the volume.</summary>
    public void ForceTriggerExit(Collider collider) => OnTriggerExit(collider);

    protected abstract bool CanTrigger(Collider collider);

    protected virtual void InternalTriggerEnter(Collider collider) { }

    protected virtual void InternalTriggerExit(Collider collider) { }

    protected override void OnTriggerEnter(Collider other)
    {
        base.OnTriggerEnter(other);
        if (IsInside || !CanTrigger(other))
            return;

        IsInside = true;
        InternalTriggerEnter(other);
        Entered?.Invoke();
    }

    protected override void OnTriggerExit(Collider other)
    {
        base.OnTriggerExit(other);
        if (!IsInside || !CanTrigger(other))
            return;

        IsInside = false;
        InternalTriggerExit(other);
        Exited?.Invoke();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        IsInside = false;
    }
}

namespace Velmora;

/// <summary>Knows which objects are inside its volume.</summary>
public sealed class GenericTrigger : Component
{
    private readonly List<GameObject> _detected = [];
    private Collider _collider = null!;
    private Routine? _refresh;

    /// <summary>Whether only colliders that belong to a body count.</summary>
    public bool RequireRigidbody { get; set; } = true;

    /// <summary>Whether other triggers don't count.</summary>
    public bool IgnoreTriggers { get; set; }

    /// <summary>The layers that count, one bit for each.</summary>
    public uint LayerMask { get; set; } = uint.MaxValue;

    /// <summary>
    /// Raised for each collider that comes in or goes out. An object with several colliders raises it several times.
    /// </summary>
    public event Action? Entered;
    public event Action? Exited;

    /// <summary>The objects inside, in the order in which they came.</summary>
    public IReadOnlyList<GameObject> AllDetected
    {
        get
        {
            ForgetLost();
            return _detected;
        }
    }

    public bool IsAnyDetected => AllDetected.Count > 0;

    /// <summary>Finds the object with the shortest distance along the ground.</summary>
    /// <returns>Null if no object is inside.</returns>
    public GameObject? GetClosestXZ()
    {
        GameObject? closest = null;
        var least = float.MaxValue;
        foreach (var candidate in AllDetected)
        {
            var distance = Vectors.FlatDistance(candidate.Transform.Position, Transform.Position);
            if (distance < least)
                (closest, least) = (candidate, distance);
        }
        return closest;
    }

    public void Clear() => _detected.Clear();

    /// <summary>Forgets all objects and looks again, which takes two physics steps.</summary>
    public void Refresh(Action? completed = null)
    {
        _refresh?.Stop();
        _refresh = Run(LookAgain(completed));
    }

    protected override void OnCreate() => _collider = Need<Collider>();

    protected override void OnTriggerEnter(Collider other)
    {
        if (IgnoreTriggers && other.IsTrigger || !Counts(other))
            return;

        if (!_detected.Contains(other.GameObject))
            _detected.Add(other.GameObject);
        Entered?.Invoke();
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (IgnoreTriggers && other.IsTrigger || !Counts(other))
            return;

        _detected.Remove(other.GameObject);
        Exited?.Invoke();
    }

    private bool Counts(Collider other) =>
        other.GameObject.IsInLayer(LayerMask) && (!RequireRigidbody || other.Body.Exists());

    private IEnumerator<Wait> LookAgain(Action? completed)
    {
        _collider.Enabled = false;
        Clear();
        yield return Wait.PhysicsStep;
        _collider.Enabled = true;
        yield return Wait.PhysicsStep;
        completed?.Invoke();
    }

    // Objects that are destroyed or switched off inside don't report that they leave.
    private void ForgetLost() => _detected.RemoveAll(static thing => !thing.Exists() || !thing.IsActive);
}

namespace Velmora;

/// <summary>Knows which objects are in its volume.</summary>
public sealed class GenericTrigger : Component
{
    private readonly List<GameObject> _detected = [];
    private Collider _collider = null!;
    private Routine? _refresh;

    /// <summary>Counts only what belongs to a body.</summary>
    public bool RequireRigidbody { get; set; } = true;

    /// <summary>Does not let other triggers in.</summary>
    public bool IgnoreTriggers { get; set; }

    /// <summary>One bit for each layer that counts.</summary>
    public uint LayerMask { get; set; } = uint.MaxValue;

    /// <summary>For each collider that comes in or goes out, so several times for an object with several.</summary>
    public event Action? Entered;
    public event Action? Exited;

    /// <summary>In the order in which they came.</summary>
    public IReadOnlyList<GameObject> AllDetected
    {
        get
        {
            ForgetLost();
            return _detected;
        }
    }

    public bool IsAnyDetected => AllDetected.Count > 0;

    /// <summary>The nearest one over the ground.</summary>
    /// <returns>Null when nothing is there.</returns>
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

    /// <summary>Forgets all and looks again, which takes two physics steps.</summary>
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

    // Nobody tells of the exit of what was destroyed or switched off inside.
    private void ForgetLost() => _detected.RemoveAll(static thing => !thing.Exists() || !thing.IsActive);
}

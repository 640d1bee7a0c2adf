namespace Velmora;

/// <summary>What counts as a meeting.</summary>
public enum PhysicDetection
{
    /// <summary>Solid things touch.</summary>
    Collision,

    /// <summary>Something is in the volume.</summary>
    Trigger,
}

/// <summary>Raises events of a scene when chosen objects come to its own one and when they go.</summary>
public sealed class PhysicEvents : Component
{
    private bool _triggered;
    private Collider? _visitor;

    public Signal OnEnter { get; } = [];
    public Signal OnExit { get; } = [];

    /// <summary>The objects that count, besides all with one of the <see cref="Tags"/>.</summary>
    public IReadOnlyList<GameObject> Objects { get; set; } = [];

    public IReadOnlyList<string> Tags { get; set; } = [];
    public PhysicDetection Mode { get; set; }

    /// <summary>
    /// Visitors who come while another one is there raise nothing. The next does once somebody has left or vanished.
    /// </summary>
    public bool TriggerOnce { get; set; }

    /// <summary>Only the first one who ever comes raises something.</summary>
    public bool TriggerOnceForAll { get; set; }

    protected override void OnTriggerEnter(Collider other) => Enter(PhysicDetection.Trigger, other);

    protected override void OnTriggerExit(Collider other) => Exit(PhysicDetection.Trigger, other);

    protected override void OnCollisionEnter(Collision collision) => Enter(PhysicDetection.Collision, collision.Other);

    protected override void OnCollisionExit(Collider other) => Exit(PhysicDetection.Collision, other);

    private void Enter(PhysicDetection how, Collider other)
    {
        if (!Counts(how, other))
            return;
        var isHeard = TriggerOnceForAll ? !_triggered : !TriggerOnce || _visitor is not { IsActive: true };
        (_triggered, _visitor) = (true, other);
        if (isHeard)
            OnEnter.Raise();
    }

    private void Exit(PhysicDetection how, Collider other)
    {
        if (!Counts(how, other))
            return;
        _visitor = null;
        OnExit.Raise();
    }

    private bool Counts(PhysicDetection how, Collider other) =>
        how == Mode && (Objects.Contains(other.GameObject) || Tags.Contains(other.GameObject.Tag));
}

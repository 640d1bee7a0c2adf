namespace Velmora;

/// <summary>Ways in which objects can meet.</summary>
public enum PhysicDetection
{
    /// <summary>They are solid and touch.</summary>
    Collision,

    /// <summary>One is inside the volume of the other.</summary>
    Trigger,
}

/// <summary>Raises signals when certain objects meet this one and when they leave it.</summary>
public sealed class PhysicEvents : Component
{
    private bool _triggered;
    private Collider? _visitor;

    public Signal OnEnter { get; } = [];
    public Signal OnExit { get; } = [];

    /// <summary>The objects that count. All objects with one of the <see cref="Tags"/> count, too.</summary>
    public IReadOnlyList<GameObject> Objects { get; set; } = [];

    public IReadOnlyList<string> Tags { get; set; } = [];
    public PhysicDetection Mode { get; set; }

    /// <summary>
    /// Whether a visitor raises nothing while another one is there. The next one counts once a visitor has left or
    /// vanished.
    /// </summary>
    public bool TriggerOnce { get; set; }

    /// <summary>Whether only the very first visitor raises <see cref="OnEnter"/>.</summary>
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

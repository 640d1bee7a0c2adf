using Jitter2.Collision.Shapes;

namespace Engine;

/// <summary>
/// A volume that stops bodies, or as a trigger reports who is inside. It belongs to the rigid body on its object or
/// above it. Without one it stands still for the simulation, but its transform may move it.
/// </summary>
[Order(-90)]
public abstract class Collider : Component
{
    private readonly TreeEntry _entry;
    private StaticSolid? _solid;
    private Transform? _root;
    private bool _isTrigger;
    private Vector3 _centre;
    private PhysicsMaterial _material = PhysicsMaterial.Default;

    /// <summary>
    /// The colliders inside, and in which of its lives each of them entered, as long as this is a trigger.
    /// </summary>
    internal Dictionary<Collider, int>? Visits;

    /// <summary>
    /// The number of times that it was enabled. A collider that was off for a moment enters triggers anew.
    /// </summary>
    internal int Lives;

    /// <summary>For the trigger scan, which marks colliders with the number of its pass.</summary>
    internal int Mark;

    /// <summary>Its place among the colliders that move by themselves, or -1.</summary>
    internal int MoverIndex = -1;

    /// <summary>True if it waits for the trigger scan, because it came, went, moved or became another.</summary>
    internal bool IsChanged;

    /// <summary>True if it waits to be placed again because its transform changed.</summary>
    internal bool IsMoved;

    /// <summary>Its pose seen from its rigid body.</summary>
    internal (Vector3 At, Quaternion Turn) PoseInBody;

    private protected Collider() => _entry = new TreeEntry(this);

    /// <summary>Bodies pass through a trigger; it reports them to the components of both objects.</summary>
    [Authored]
    public bool IsTrigger
    {
        get => _isTrigger;
        set
        {
            if (_isTrigger == value)
                return;
            if (IsActive)
                Leave();
            Visits?.Clear();
            _isTrigger = value;
            if (IsActive)
                Enter();
        }
    }

    /// <summary>Where the volume's centre lies, seen from the object.</summary>
    [Authored]
    public Vector3 Centre
    {
        get => _centre;
        set => Change(ref _centre, value);
    }

    [Authored]
    public PhysicsMaterial Material
    {
        get => _material;
        set
        {
            _material = value;
            _solid?.Apply(value);
            Body?.Apply(value);
        }
    }

    /// <summary>The rigid body on this object or above it.</summary>
    public Rigidbody? Body { get; private set; }

    /// <summary>The bounds as of the last physics step or query.</summary>
    public Bounds Bounds { get; private protected set; }

    /// <summary>The nearest point of the volume; the point itself if it lies inside.</summary>
    public abstract Vector3 ClosestPoint(Vector3 point);

    /// <summary>Only what moves by itself sets off triggers: two standing colliders never report each other.</summary>
    internal virtual bool IsMover => Body is not null;

    internal bool IsDetected => Body is not { DetectCollisions: false };

    internal abstract bool Ray(Vector3 from, Vector3 direction, float length, out float distance, out Vector3 normal);

    internal abstract bool Touches(in Convex solid);

    internal abstract bool Touches(Collider other);

    /// <summary>Adds the convex parts that may meet the box.</summary>
    internal abstract void CollectParts(in Bounds near, List<ConvexPart> into);

    /// <summary>Works out where the volume is now.</summary>
    /// <returns>Whether its form changed too.</returns>
    private protected abstract bool Measure(Vector3 at, Quaternion turn, Vector3 scale);

    /// <summary>Where the shapes of this collider have their origin.</summary>
    internal abstract (Vector3 At, Quaternion Turn) Pose { get; }

    /// <summary>Makes shapes for a simulated body that has this collider at a place of its own space.</summary>
    internal abstract void CollectShapes(Vector3 at, Quaternion turn, List<RigidBodyShape> into);

    protected sealed override void OnEnable()
    {
        Lives++;
        (Transform.Colliders ??= []).Add(this);
        Enter();
    }

    protected sealed override void OnDisable()
    {
        Leave();
        Visits?.Clear();
        // The list stays for what is often switched on and off.
        Transform.Colliders!.Remove(this);
    }

    /// <summary>Takes over the transform's pose.</summary>
    internal void Place()
    {
        if (HasOtherBody())
        {
            Leave();
            Enter();
            return;
        }
        bool isReshaped = Measure();
        var physics = Game.Current.Physics;
        physics.Tree.Move(_entry);
        physics.Triggers.Note(this);
        if (_isTrigger)
            return;
        if (Body is not null)
            Body.ColliderMoved(this, isReshaped);
        else
            _solid?.Move(this, isReshaped);
    }

    /// <summary>Joins another body after one came or went above it.</summary>
    internal void Reattach()
    {
        Leave();
        Enter();
    }

    private protected void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        if (IsActive)
            Place();
    }

    private void Enter()
    {
        var physics = Game.Current.Physics;
        _root = Root();
        Body = FindBody();
        Measure();
        physics.Tree.Add(_entry);
        physics.Triggers.Note(this);
        if (IsMover)
            physics.Triggers.AddMover(this);
        if (_isTrigger)
            physics.Triggers.Add(this);
        else if (Body is not null)
            Body.Attach(this);
        else
            _solid = new StaticSolid(physics, this);
    }

    private void Leave()
    {
        var physics = Game.Current.Physics;
        if (_entry.IsInTree)
            physics.Tree.Remove(_entry);
        if (_isTrigger)
            physics.Triggers.Remove(this);
        else
            physics.Contacts.Forget(this);
        physics.Triggers.Note(this);
        physics.Triggers.RemoveMover(this);
        Body?.Detach(this);
        Body = null;
        _solid?.Remove();
        _solid = null;
    }

    private bool Measure() => Measure(Transform.ToWorldPoint(_centre), Transform.Rotation, Transform.Scale);

    private Rigidbody? FindBody()
    {
        for (var level = GameObject; level is not null; level = level.Parent)
            foreach (var part in level.Parts)
                if (part is Rigidbody { IsActive: true } body)
                    return body;
        return null;
    }

    private bool HasOtherBody()
    {
        if (Root() != _root)
            return true;
        if (Body is null)
            return false;
        for (var level = Transform; level != null; level = level.Parent)
            if (level == Body.Transform)
                return false;
        return true;
    }

    private Transform Root()
    {
        var root = Transform;
        while (root.Parent is { } parent)
            root = parent;
        return root;
    }
}

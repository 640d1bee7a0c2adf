using Jitter2;
using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.DataStructures;
using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace Engine;

public readonly record struct RayHit(Collider Collider, Vector3 Point, Vector3 Normal, float Distance);

/// <summary>Solid bodies are simulated by the physics library; triggers, rays and overlaps use our own tree of colliders, so no layer or sleeping rule of the library gets in the way.</summary>
public sealed class Physics
{
    internal readonly DynamicTree Tree = new(static (_, _) => false);
    internal readonly World World = new();
    internal readonly List<Collider> Triggers = [];
    readonly HashSet<Transform> _moved = [];
    internal readonly List<Rigidbody> Bodies = [];
    readonly List<(Component to, Collider other, bool enter)> _events = [];
    readonly List<Collider> _hits = [];
    readonly uint[] _matrix = Enumerable.Repeat(~0u, 32).ToArray();
    public bool Automatic = true;

    public void SetLayers(int a, uint seen)
    {
        for (int b = 0; b < 32; b++)
        {
            Set(a, b, (seen >> b & 1) != 0);
            Set(b, a, (seen >> b & 1) != 0);
        }
        void Set(int x, int y, bool on) => _matrix[x] = on ? _matrix[x] | 1u << y : _matrix[x] & ~(1u << y);
    }

    internal void Moved(Transform t) => _moved.Add(t);

    void Sync()
    {
        if (_moved.Count == 0)
            return;
        foreach (var t in _moved)
        foreach (var c in t.Colliders!)
            c.Place();
        _moved.Clear();
    }

    internal void Step(float dt)
    {
        Sync();
        if (!Automatic)
            return;
        if (Bodies.Count > 0)
        {
            foreach (var b in Bodies)
                b.Push();
            World.Step(dt, false);
            foreach (var b in Bodies.ToArray())
                b.Pull();
            Sync();
        }
        foreach (var t in Triggers)
            Scan(t);
        foreach (var (to, other, enter) in _events)
            if (to.Exists() && to.GameObject.IsActive)
                Game.Current.Guard(
                    to,
                    c =>
                    {
                        if (enter)
                            c.TriggerEnter(other);
                        else
                            c.TriggerExit(other);
                    }
                );
        _events.Clear();
    }

    void Scan(Collider t)
    {
        _hits.Clear();
        Find(t.WorldBoundingBox, _hits);
        foreach (var c in _hits)
        {
            if (
                c == t
                || (_matrix[t.GameObject.Layer] >> c.GameObject.Layer & 1) == 0
                || t.Body is null && c.Body is null
                || c.Body is not null && c.Body == t.Body
                || !c.Touches(t)
            )
                continue;
            c.Stamp = t.Id;
            if (t.Inside.Add(c))
            {
                c.InsideOf.Add(t);
                Tell(t, c, true);
            }
        }
        if (t.Inside.Count > 0)
        {
            List<Collider>? gone = null;
            foreach (var c in t.Inside)
                if (c.Stamp != t.Id)
                    (gone ??= []).Add(c);
            if (gone != null)
                foreach (var c in gone)
                {
                    t.Inside.Remove(c);
                    c.InsideOf.Remove(t);
                    Tell(t, c, false);
                }
            foreach (var c in t.Inside)
                c.Stamp = 0;
        }
    }

    void Tell(Collider trigger, Collider other, bool enter)
    {
        Post(trigger, other);
        if (!other.IsTrigger)
            Post(other, trigger);
        void Post(Collider to, Collider about)
        {
            var hook = enter ? Hooks.TriggerEnter : Hooks.TriggerExit;
            foreach (var c in to.GameObject.Parts)
                if ((c.Kind.Hooks & hook) != 0)
                    _events.Add((c, about, enter));
            if (to.Body is not null && to.Body.GameObject != to.GameObject)
                foreach (var c in to.Body.GameObject.Parts)
                    if ((c.Kind.Hooks & hook) != 0)
                        _events.Add((c, about, enter));
        }
    }

    void Find(in JBoundingBox box, List<Collider> into)
    {
        _proxies.Clear();
        Tree.Query(_proxies, box);
        foreach (var p in _proxies)
            into.Add((Collider)p);
    }

    readonly List<IDynamicTreeProxy> _proxies = [];

    public RayHit? Ray(Vector3 from, Vector3 direction, float length = 1000, uint mask = ~0u, bool triggers = false)
    {
        Sync();
        var d = Vector3.Normalize(direction);
        return Tree.RayCast(
            from,
            d,
            length,
            p => p is Collider c && (triggers || !c.IsTrigger) && (mask >> c.GameObject.Layer & 1) != 0,
            null,
            out var proxy,
            out var normal,
            out float at
        )
            ? new RayHit((Collider)proxy!, from + d * at, normal, at)
            : null;
    }

    public int Overlap(Vector3 centre, float radius, List<Collider> into, uint mask = ~0u, bool triggers = true)
    {
        Sync();
        into.Clear();
        var r = new Vector3(radius);
        var ball = new SphereShape(radius);
        var all = new List<Collider>();
        Find(new JBoundingBox(centre - r, centre + r), all);
        foreach (var c in all)
            if (
                (triggers || !c.IsTrigger)
                && (mask >> c.GameObject.Layer & 1) != 0
                && c.Touches(ball, Quaternion.Identity, centre)
            )
                into.Add(c);
        return into.Count;
    }
}

[Order(-90)]
public abstract class Collider : Component, IDynamicTreeProxy, IRayCastable
{
    static int _ids;
    internal readonly int Id = Interlocked.Increment(ref _ids);
    internal int Stamp;
    internal readonly HashSet<Collider> Inside = [];
    internal readonly HashSet<Collider> InsideOf = [];
    internal RigidBodyShape Shape = null!;
    internal RigidBodyShape? OnBody;
    RigidBody? _static;
    Vector3 _at;
    Quaternion _turn = Quaternion.Identity;
    Vector3 _centre;
    public bool IsTrigger;

    [Authored]
    public Vector3 Centre
    {
        get => _centre;
        set
        {
            _centre = value;
            if (IsActive)
                Place();
        }
    }

    /// <summary>The rigid body on this object or above it.</summary>
    public Rigidbody? Body { get; private set; }
    public (Vector3 min, Vector3 max) Bounds => (WorldBoundingBox.Min, WorldBoundingBox.Max);
    protected abstract RigidBodyShape MakeShape(Vector3 scale);

    protected sealed override void OnEnable()
    {
        Body = GetInParents<Rigidbody>(true);
        Place();
        var physics = Game.Current.Physics;
        (Transform.Colliders ??= []).Add(this);
        _ = Transform.Position;
        physics.Tree.AddProxy(this, false);
        if (IsTrigger)
            physics.Triggers.Add(this);
        else if (Body is null)
        {
            _static = physics.World.CreateRigidBody();
            _static.AddShape(MakeShape(Transform.Scale));
            _static.Position = _at;
            _static.Orientation = _turn;
            _static.MotionType = MotionType.Static;
        }
        else
            Body.Attach(this);
    }

    protected sealed override void OnDisable()
    {
        var physics = Game.Current.Physics;
        physics.Tree.RemoveProxy(this);
        Transform.Colliders!.Remove(this);
        if (Transform.Colliders.Count == 0)
            Transform.Colliders = null;
        if (IsTrigger)
            physics.Triggers.Remove(this);
        if (_static != null)
        {
            physics.World.Remove(_static);
            _static = null;
        }
        if (!IsTrigger && Body is not null)
            Body.Detach(this);
        foreach (var c in Inside)
            c.InsideOf.Remove(this);
        foreach (var t in InsideOf)
            t.Inside.Remove(this); // no exit is reported; enabling again reports a new enter
        Inside.Clear();
        InsideOf.Clear();
    }

    internal void Place()
    {
        Shape = MakeShape(Transform.Scale);
        _turn = Transform.Rotation;
        _at = Transform.ToWorldPoint(Centre);
        Shape.CalculateBoundingBox(_turn, _at, out var box);
        WorldBoundingBox = box;
        if (IsActive && SetIndexed)
            Game.Current.Physics.Tree.Update(this);
        if (_static != null)
        {
            _static.Position = _at;
            _static.Orientation = _turn;
        }
    }

    bool SetIndexed => ((IPartitionedSetIndex)this).SetIndex >= 0;
    internal float Ball = -1;

    internal bool Touches(Collider o) =>
        Ball >= 0 && o.Ball >= 0
            ? (_at - o._at).LengthSquared() <= (Ball + o.Ball) * (Ball + o.Ball)
            : NarrowPhase.Overlap(Shape, o.Shape, _turn, o._turn, _at, o._at);

    internal bool Touches(RigidBodyShape s, Quaternion turn, Vector3 at) =>
        NarrowPhase.Overlap(Shape, s, _turn, turn, _at, at);

    public bool RayCast(in JVector origin, in JVector direction, out JVector normal, out float lambda) =>
        NarrowPhase.RayCast(Shape, _turn, _at, origin, direction, out lambda, out normal);

    int IPartitionedSetIndex.SetIndex { get; set; } = -1;
    int IDynamicTreeProxy.NodePtr { get; set; }
    JVector IDynamicTreeProxy.Velocity => default;
    public JBoundingBox WorldBoundingBox { get; private set; }
}

public sealed class SphereCollider : Collider
{
    float _radius = 0.5f;

    [Authored]
    public float Radius
    {
        get => _radius;
        set
        {
            _radius = value;
            if (IsActive)
                Place();
        }
    }

    protected override RigidBodyShape MakeShape(Vector3 s)
    {
        Ball = Radius * MathF.Max(s.X, MathF.Max(s.Y, s.Z));
        return new SphereShape(Ball);
    }
}

public sealed class BoxCollider : Collider
{
    Vector3 _size = Vector3.One;

    [Authored]
    public Vector3 Size
    {
        get => _size;
        set
        {
            _size = value;
            if (IsActive)
                Place();
        }
    }

    protected override RigidBodyShape MakeShape(Vector3 s) => new BoxShape(Size * s);
}

[Order(-100)]
public sealed class Rigidbody : Component
{
    RigidBody? _body;
    bool _kinematic,
        _gravity = true;
    Vector3 _velocity,
        _spin;
    float _drag,
        _angularDrag = 0.05f;
    RigidBody Real
    {
        get
        {
            if (_body == null)
            {
                _body = Game.Current.Physics.World.CreateRigidBody();
                _body.Position = Transform.Position;
                _body.Orientation = Transform.Rotation;
                Apply();
            }
            return _body;
        }
    }

    void Apply()
    {
        _body!.MotionType = _kinematic ? MotionType.Kinematic : MotionType.Dynamic;
        _body.AffectedByGravity = _gravity;
        _body.Damping = (_drag * 0.02f, _angularDrag * 0.02f);
    }

    [Authored]
    public bool Kinematic
    {
        get => _kinematic;
        set
        {
            _kinematic = value;
            if (_body != null)
                Apply();
        }
    }

    [Authored]
    public bool Gravity
    {
        get => _gravity;
        set
        {
            _gravity = value;
            if (_body != null)
                Apply();
        }
    }

    [Authored]
    public float Drag
    {
        get => _drag;
        set
        {
            _drag = value;
            if (_body != null)
                Apply();
        }
    }

    [Authored]
    public float AngularDrag
    {
        get => _angularDrag;
        set
        {
            _angularDrag = value;
            if (_body != null)
                Apply();
        }
    }

    [Authored]
    public Vector3 Velocity
    {
        get => _body?.Velocity ?? _velocity;
        set
        {
            _velocity = value;
            if (_body != null && !_kinematic)
                _body.Velocity = value;
        }
    }
    public Vector3 AngularVelocity
    {
        get => _body?.AngularVelocity ?? _spin;
        set
        {
            _spin = value;
            if (_body != null && !_kinematic)
                _body.AngularVelocity = value;
        }
    }

    public void Impulse(Vector3 i) => Real.ApplyImpulse(i);

    public void Sleep()
    {
        if (_body != null && !_kinematic)
            _body.SetActivationState(false);
    }

    internal void Attach(Collider c)
    {
        var at = Transform.ToLocalPoint(c.Transform.ToWorldPoint(c.Centre));
        var turn = Quaternion.Conjugate(Transform.Rotation) * c.Transform.Rotation;
        Real.AddShape(c.OnBody = new TransformedShape(c.Shape, at, JMatrix.CreateFromQuaternion(turn)));
    }

    internal void Detach(Collider c)
    {
        if (_body != null && c.OnBody != null)
            _body.RemoveShape(c.OnBody);
        c.OnBody = null;
    }

    protected override void OnEnable()
    {
        _ = Real;
        Game.Current.Physics.Bodies.Add(this);
    }

    protected override void OnDisable()
    {
        Game.Current.Physics.Bodies.Remove(this);
        if (_body != null)
        {
            _velocity = _body.Velocity;
            Game.Current.Physics.World.Remove(_body);
            _body = null;
        }
    }

    internal void Push()
    {
        if (_kinematic || (Vector3)Real.Position != Transform.Position)
        {
            Real.Position = Transform.Position;
            Real.Orientation = Transform.Rotation;
        }
    }

    internal void Pull()
    {
        if (!_kinematic && Real.IsActive)
        {
            Transform.Position = Real.Position;
            Transform.Rotation = Real.Orientation;
        }
    }
}

using System.Runtime.InteropServices;
using Jitter2;

namespace Engine;

/// <summary>The physical world of one game: its rules, its steps, and questions about what is where.</summary>
public sealed class Physics : IDisposable
{
    internal readonly World World = new();
    internal readonly ColliderTree Tree = new();
    internal readonly ContactReports Contacts = new();
    internal readonly TriggerScan Triggers;
    internal readonly BodyUpdates Bodies;
    internal readonly List<Joint> Joints = [];

    private readonly List<Collider> _moved = [];
    private readonly List<Collider> _near = [];
    private readonly List<ConvexPart> _parts = [];

    public Physics()
    {
        Triggers = new TriggerScan(this);
        Bodies = new BodyUpdates(World);
        World.BroadPhaseFilter = new LayerFilter(Layers);
        World.DynamicTree.Filter = LayerFilter.CanMeet;
    }

    public Layers Layers { get; } = new();

    /// <summary>The fall of bodies, in world units a second, each second.</summary>
    public Vector3 Gravity
    {
        get => World.Gravity;
        set => World.Gravity = value;
    }

    /// <summary>False freezes all bodies and triggers. Rays and overlaps go on working.</summary>
    public bool Automatic { get; set; } = true;

    /// <summary>The first collider on the way.</summary>
    /// <remarks>A ray that starts inside a collider passes through it.</remarks>
    public RayHit? Ray(
        Vector3 from,
        Vector3 direction,
        float length = 1000,
        uint mask = Layers.All,
        bool triggers = false
    )
    {
        PlaceMoved();
        var visitor = new FirstHitVisitor(from, Vector3.Normalize(direction), length, new QueryFilter(mask, triggers));
        Tree.Cast(from, visitor.Direction, default, ref visitor);
        return visitor.Hit;
    }

    /// <summary>All colliders on the way, the nearest first; clears the list before.</summary>
    public int RayAll(
        Vector3 from,
        Vector3 direction,
        List<RayHit> into,
        float length = 1000,
        uint mask = Layers.All,
        bool triggers = false
    )
    {
        PlaceMoved();
        into.Clear();
        var filter = new QueryFilter(mask, triggers);
        var visitor = new AllHitsVisitor(from, Vector3.Normalize(direction), length, filter, into);
        Tree.Cast(from, visitor.Direction, default, ref visitor);
        CollectionsMarshal.AsSpan(into).Sort(static (a, b) => a.Distance.CompareTo(b.Distance));
        return into.Count;
    }

    /// <summary>The first collider between two points, if there is one.</summary>
    public RayHit? Line(Vector3 from, Vector3 to, uint mask = Layers.All, bool triggers = false) =>
        from == to ? null : Ray(from, to - from, Vector3.Distance(from, to), mask, triggers);

    /// <summary>
    /// The first collider that a moved ball meets. The distance is that of the ball's way, the point lies on the
    /// collider. What the ball touches at the start is left out.
    /// </summary>
    public RayHit? SphereCast(
        Vector3 from,
        float radius,
        Vector3 direction,
        float length = 1000,
        uint mask = Layers.All,
        bool triggers = false
    )
    {
        PlaceMoved();
        var ball = Convex.Ball(from, radius);
        var filter = new QueryFilter(mask, triggers);
        var visitor = new SweepVisitor(ball, Vector3.Normalize(direction), length, filter, _parts);
        Tree.Cast(from, visitor.Direction, new Vector3(radius), ref visitor);
        return visitor.Hit;
    }

    /// <summary>Fills the list with the colliders that a ball touches; clears it before.</summary>
    public int Overlap(
        Vector3 centre,
        float radius,
        List<Collider> into,
        uint mask = Layers.All,
        bool triggers = true
    ) => Overlap(Convex.Ball(centre, radius), into, mask, triggers);

    /// <inheritdoc cref="Overlap(Vector3, float, List{Collider}, uint, bool)"/>
    public int OverlapBox(
        Vector3 centre,
        Vector3 size,
        Quaternion rotation,
        List<Collider> into,
        uint mask = Layers.All,
        bool triggers = true
    ) => Overlap(Convex.Box(centre, rotation, size / 2), into, mask, triggers);

    /// <inheritdoc cref="Overlap(Vector3, float, List{Collider}, uint, bool)"/>
    /// <param name="start">The centre of one round end.</param>
    /// <param name="end">The centre of the other.</param>
    public int OverlapCapsule(
        Vector3 start,
        Vector3 end,
        float radius,
        List<Collider> into,
        uint mask = Layers.All,
        bool triggers = true
    )
    {
        var along = end - start;
        var turn = Angles.Look(along) * Quaternion.CreateFromAxisAngle(Vector3.UnitX, MathF.PI / 2);
        var capsule = Convex.Capsule((start + end) / 2, turn, along.Length() / 2, radius);
        return Overlap(capsule, into, mask, triggers);
    }

    public void Dispose() => World.Dispose();

    internal void Moved(Transform transform)
    {
        foreach (var collider in transform.Colliders!)
        {
            if (collider.IsMoved)
                continue;
            collider.IsMoved = true;
            _moved.Add(collider);
        }
    }

    /// <summary>Brings all colliders to where their transforms have gone.</summary>
    internal void PlaceMoved()
    {
        if (_moved.Count == 0)
            return;
        for (int i = 0; i < _moved.Count; i++)
        {
            var collider = _moved[i];
            collider.IsMoved = false;
            if (collider.IsActive)
                collider.Place();
        }
        _moved.Clear();
    }

    /// <summary>Called before the first physics step of a frame and its component calls.</summary>
    internal void ShowTruePoses() => Bodies.ShowTruePoses();

    /// <summary>Called after the last physics step of a frame.</summary>
    /// <param name="share">How much of the next step's time has gone by.</param>
    internal void ShowSmoothPoses(float share)
    {
        if (Automatic)
            Bodies.ShowSmoothPoses(share);
    }

    internal void Step(float seconds)
    {
        if (!Automatic)
            return;
        PlaceMoved();
        MoveBodies(seconds);
        Triggers.Run();
        Contacts.Deliver();
    }

    private void MoveBodies(float seconds)
    {
        Bodies.BeforeStep(seconds);
        foreach (var joint in Joints)
            joint.BeforeStep(seconds);
        World.Step(seconds, multiThread: false);
        Bodies.AfterStep();
        for (int i = Joints.Count - 1; i >= 0; i--)
            Joints[i].AfterStep(seconds);
        PlaceMoved();
    }

    private int Overlap(in Convex solid, List<Collider> into, uint mask, bool triggers)
    {
        PlaceMoved();
        into.Clear();
        _near.Clear();
        Tree.Find(solid.Bounds, _near);
        var filter = new QueryFilter(mask, triggers);
        foreach (var collider in _near)
            if (filter.Accepts(collider) && collider.Touches(solid))
                into.Add(collider);
        return into.Count;
    }
}

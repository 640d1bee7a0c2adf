namespace Engine;

/// <summary>Moves an upright capsule through the world: along walls, up and down steps, off steep slopes.</summary>
internal sealed class CapsuleMover
{
    /// <summary>The distance that is kept to walls.</summary>
    private const float Skin = 0.01f;

    /// <summary>
    /// The capsule is pushed out of what overlaps it by no more than this in one go, which looks smooth.
    /// </summary>
    private const float GentlePush = 0.08f;

    /// <summary>
    /// How many times as far as forwards the feet may rise in one go. Without this limit the capsule would jump up
    /// steps.
    /// </summary>
    private const float SteepestRise = 2.5f;

    /// <summary>
    /// A thing that lies this deep in the capsule has moved there by itself: standing things don't let a capsule in.
    /// </summary>
    private const float PressedIn = 0.05f;

    private const int Rounds = 3;

    private readonly List<ConvexPart> _parts = [];
    private readonly WallSolver _walls = new();

    /// <summary>
    /// True if it had no room, and the things that pressed it then still do. It can walk out past them.
    /// </summary>
    private bool _isPressed;

    public readonly List<ControllerHit> Hits = [];

    public Vector3 Centre;
    public float Radius;

    /// <summary>From the capsule's centre to that of one of its round ends.</summary>
    public float HalfLength;
    public float StepHeight;

    /// <summary>The least upward part of a normal that can be stood on.</summary>
    public float LeastUp;
    public bool IsGrounded;
    public Vector3 GroundNormal;

    private float Feet => Centre.Y - HalfLength - Radius;

    public Convex Capsule => Convex.Capsule(Centre, Quaternion.Identity, HalfLength, Radius);

    /// <summary>Where to look for obstacles of the coming move.</summary>
    public Bounds Reach(Vector3 motion) => Capsule.Bounds.Swept(motion).Grown(StepHeight + Skin * 2);

    public void Move(Vector3 motion, List<Collider> near)
    {
        _parts.Clear();
        var reach = Reach(motion);
        foreach (var collider in near)
            collider.CollectParts(reach, _parts);
        var before = Centre;
        Slide(new Vector2(motion.X, motion.Z), motion);
        float forwards = Vector2.Distance(before.AsXZ(), Centre.AsXZ());
        if (motion.Y > 0)
            Rise(motion);
        else
            Fall(motion, forwards);
    }

    /// <summary>The part of the move along the ground.</summary>
    private void Slide(Vector2 wanted, Vector3 motion)
    {
        var left = wanted;
        for (int round = 0; round < Rounds; round++)
        {
            var push = round == 0 ? GentlePush : 0;
            var step = FindStep(left, push, motion);
            // While it is pressed against something it stays. Otherwise it would come out behind that, or in a gap
            // without a way out.
            if (!_walls.HasRoom)
            {
                _isPressed = true;
                step = FindStep(left, 0, motion);
            }
            Centre += new Vector3(step.X, 0, step.Y);
            left -= step;
            // What is left may be the way back to where it has just been pushed out of.
            if (Vector2.Dot(left, wanted) < 1e-6f || step.LengthSquared() < 1e-8f)
                return;
        }
    }

    private Vector2 FindStep(Vector2 wanted, float push, Vector3 motion)
    {
        var longest = wanted.Length() + push * 2;
        FindWalls(longest, push, motion);
        return _walls.Solve(wanted, longest + Skin);
    }

    private void FindWalls(float reach, float push, Vector3 motion)
    {
        _walls.Clear();
        var wasPressed = _isPressed;
        _isPressed = false;
        var capsule = Capsule;
        var bounds = capsule.Bounds.Grown(reach + Skin);
        foreach (var part in _parts)
        {
            if (!part.Solid.Bounds.Overlaps(bounds))
                continue;
            part.Solid.Separation(capsule, out float distance, out var normal, out var point);
            if (distance > reach + Skin || IsFloor(part, normal, point))
                continue;
            var flat = new Vector2(normal.X, normal.Z);
            float steepness = flat.Length();
            // Things over the head or under the feet only matter for the way up or down.
            if (steepness < 0.3f)
                continue;
            flat /= steepness;
            bool isAgainst = Vector2.Dot(flat, new Vector2(motion.X, motion.Z)) < 0;
            bool presses = wasPressed && distance < -PressedIn;
            _isPressed |= presses;
            if (!presses || push > 0 && !isAgainst)
                _walls.Add(flat, MathF.Min((Skin - distance) / steepness, push));
            if (distance < Skin * 2 && isAgainst)
                Touch(part.Collider, point, normal, motion);
        }
    }

    private bool IsFloor(in ConvexPart part, Vector3 normal, Vector3 point)
    {
        if (normal.Y >= LeastUp)
            return true;
        return normal.Y > -0.01f && IsGrounded && point.Y <= Feet + StepHeight && IsStep(part, normal, point);
    }

    /// <summary>Whether there is a place to stand behind a low edge.</summary>
    private bool IsStep(in ConvexPart part, Vector3 normal, Vector3 point)
    {
        float highest = Feet + StepHeight + Skin;
        if (part.Solid.Kind != ConvexKind.Triangle && part.Solid.Bounds.Max.Y <= highest)
            return true;
        var inwards = -normal.Flat();
        if (inwards.LengthSquared() < 1e-6f)
            return false;
        var from = point + Vector3.Normalize(inwards) * 0.1f;
        from.Y = highest;
        return part.Collider.Ray(from, -Vector3.UnitY, StepHeight + Skin * 2, out _, out var top) && top.Y >= LeastUp;
    }

    private void Rise(Vector3 motion)
    {
        IsGrounded = false;
        Centre.Y += FreeWayUp(motion.Y, motion);
    }

    private float FreeWayUp(float height, Vector3 motion)
    {
        var capsule = Capsule;
        capsule.Radius -= Skin;
        var bounds = capsule.Bounds.Swept(new Vector3(0, height, 0));
        float free = height;
        foreach (var part in _parts)
        {
            if (part.Solid.Bounds.Max.Y < Centre.Y || !part.Solid.Bounds.Overlaps(bounds))
                continue;
            if (!part.Solid.Sweep(capsule, Vector3.UnitY, free, out float distance, out var normal, out var point))
                continue;
            if (normal.Y > -0.1f)
                continue;
            free = MathF.Max(0, distance - Skin);
            if (motion.Y > 0)
                Touch(part.Collider, point, normal, motion);
        }
        return free;
    }

    /// <summary>Comes down to the ground, or up to it after a step; keeps to it on the way down a slope.</summary>
    private void Fall(Vector3 motion, float forwards)
    {
        float lift = FreeWayUp(IsGrounded ? StepHeight : Skin * 2, default);
        float way = lift - motion.Y + (IsGrounded ? StepHeight : Skin);
        var ground = FindGround(lift, way, mustCarry: true);
        if (ground is { } floor)
        {
            float rise = lift - floor.Distance;
            Centre.Y += MathF.Min(rise, Skin * 2 + forwards * SteepestRise);
            IsGrounded = true;
            GroundNormal = floor.Normal;
            Touch(floor.Collider, floor.Point, floor.Normal, motion);
            return;
        }
        IsGrounded = false;
        if (FindGround(Skin, Skin - motion.Y, mustCarry: false) is not { } slope)
        {
            Centre.Y += motion.Y;
            return;
        }
        SlideOff(slope, motion);
    }

    private void SlideOff(in RayHit slope, Vector3 motion)
    {
        float free = MathF.Max(0, slope.Distance - Skin);
        float left = -motion.Y - free;
        var along = -Vector3.UnitY + slope.Normal * slope.Normal.Y;
        Touch(slope.Collider, slope.Point, slope.Normal, motion);
        var before = Centre;
        Slide(new Vector2(along.X, along.Z) * left, motion);
        // It goes down only as far as it has moved away from the slope.
        float away = Vector2.Distance(before.AsXZ(), Centre.AsXZ());
        float flat = new Vector2(along.X, along.Z).Length();
        Centre.Y -= free + (flat > 1e-4f ? away / flat * -along.Y : 0);
    }

    /// <summary>Lowers the round foot from a little above its place.</summary>
    private RayHit? FindGround(float lift, float way, bool mustCarry)
    {
        var foot = Convex.Ball(Centre + new Vector3(0, lift - HalfLength, 0), Radius - Skin / 2);
        var bounds = foot.Bounds.Swept(new Vector3(0, -way, 0));
        RayHit? nearest = null;
        foreach (var part in _parts)
        {
            if (!part.Solid.Bounds.Overlaps(bounds))
                continue;
            if (!part.Solid.Sweep(foot, -Vector3.UnitY, way, out float distance, out var normal, out var point))
                continue;
            if (normal.Y < 0.05f || mustCarry && normal.Y < LeastUp && !IsStep(part, normal, point))
                continue;
            way = distance;
            nearest = new RayHit(part.Collider, point, normal, distance - Skin / 2);
        }
        return nearest;
    }

    private void Touch(Collider collider, Vector3 point, Vector3 normal, Vector3 motion)
    {
        foreach (var hit in Hits)
            if (hit.Collider == collider)
                return;
        Hits.Add(new ControllerHit(collider, point, normal, motion));
    }
}

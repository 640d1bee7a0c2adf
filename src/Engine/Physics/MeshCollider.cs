/*
 * Lets a mesh collide either as its bare triangles or as a convex hull around them. Measure
 * chooses between the two, and stores the pose, the matrices and the bounds that the other methods
 * read. In hull mode the queries go to _hull; otherwise they work on single triangles, which
 * FindNear or the geometry's own ray search narrows down in mesh space and Triangle turns into
 * world space. Without a mesh there is no geometry: queries find nothing, and ClosestPoint returns
 * the collider's position.
 */
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Engine;

/// <summary>
/// The surface of a mesh, for ground and walls. A trigger or a freely moving body needs an inside, so there the mesh
/// counts as if it were shrink-wrapped.
/// </summary>
public sealed class MeshCollider : Collider
{
    // Surfaces for navigation are built by several threads at once.
    private static readonly ThreadLocal<List<int>> Near = new(static () => []);

    private Mesh? _mesh;
    private bool _convex;
    private MeshGeometry? _geometry;
    private bool _isHull;
    /// <summary>
    /// Holds a usable solid only while _isHull is true and _geometry is set.
    /// </summary>
    private Convex _hull;
    private Vector3 _scale;
    private Vector3 _at;
    private Quaternion _turn;
    private Matrix4x4 _toWorld;
    /// <summary>
    /// The inverse of _toWorld; Measure sets both together, so that boxes and rays can be taken
    /// into mesh space.
    /// </summary>
    private Matrix4x4 _toMesh;

    [Authored]
    public Mesh? Mesh
    {
        get => _mesh;
        set => Change(ref _mesh, value);
    }

    /// <summary>
    /// True if the mesh counts as shrink-wrapped everywhere. That is faster, and bodies can't get inside.
    /// </summary>
    [Authored]
    public bool Convex
    {
        get => _convex;
        set => Change(ref _convex, value);
    }

    internal override (Vector3 At, Quaternion Turn) Pose => (_at, _turn);

    public override Vector3 ClosestPoint(Vector3 point)
    {
        Game.Current.Physics.PlaceMoved();
        if (_geometry == null)
            return _at;
        if (_isHull)
            return _hull.ClosestPoint(point);
        var closest = _at;
        float nearest = float.MaxValue;
        // Goes through all triangles, so the cost grows with the mesh, unlike the queries that use
        // FindNear.
        for (int triangle = 0; triangle < _geometry.Triangles.Corners.Length / 3; triangle++)
        {
            var found = Triangle(triangle).ClosestPoint(point);
            float distance = Vector3.DistanceSquared(found, point);
            if (distance >= nearest)
                continue;
            nearest = distance;
            closest = found;
        }
        return closest;
    }

    internal override bool Ray(Vector3 from, Vector3 direction, float length, out float distance, out Vector3 normal)
    {
        distance = 0;
        normal = default;
        if (_geometry == null)
            return false;
        if (_isHull)
            return _hull.Ray(from, direction, length, out distance, out normal);
        var localFrom = Vector3.Transform(from, _toMesh);
        // Not normalised, so that distances mean the same on both sides: at scale 2 a direction of
        // length 1 becomes 0.5, and 10 of them cover 5 mesh units, which are 10 in the world.
        var localDirection = Vector3.TransformNormal(direction, _toMesh);
        int triangle = _geometry.Triangles.Ray(localFrom, localDirection, length, out distance);
        if (triangle < 0)
            return false;
        normal = Triangle(triangle).TriangleNormal;
        // A triangle can be hit from either side; the normal is turned to face against the ray.
        if (Vector3.Dot(normal, direction) > 0)
            normal = -normal;
        return true;
    }

    internal override bool Touches(in Convex solid)
    {
        if (_geometry == null)
            return false;
        if (_isHull)
            return _hull.Touches(solid);
        // The search yields candidates by box only, so each one still needs the exact test.
        foreach (int triangle in FindNear(solid.Bounds))
            if (Triangle(triangle).Touches(solid))
                return true;
        return false;
    }

    internal override bool Touches(Collider other)
    {
        if (_geometry == null)
            return false;
        if (_isHull)
            return other.Touches(_hull);
        if (other is ConvexCollider convex)
            return Touches(convex.Solid);
        // The other mesh uses the same list for its own triangles.
        foreach (int triangle in FindNear(other.Bounds).ToArray())
            if (other.Touches(Triangle(triangle)))
                return true;
        return false;
    }

    internal override void CollectParts(in Bounds near, List<ConvexPart> into)
    {
        if (_geometry == null)
            return;
        if (_isHull)
        {
            into.Add(new ConvexPart(this, _hull));
            return;
        }
        foreach (int triangle in FindNear(near))
            into.Add(new ConvexPart(this, Triangle(triangle)));
    }

    internal override void CollectShapes(Vector3 at, Quaternion turn, List<RigidBodyShape> into)
    {
        if (_geometry == null)
            return;
        if (_isHull)
        {
            // A flat mesh has no volume to make a hull of, so a box of its scaled size takes its
            // place.
            var shape = _geometry.IsFlat
                ? new BoxShape(Smallest.OrMore((_mesh!.Max - _mesh.Min) * _scale))
                : _geometry.MakeHullShape(_scale);
            // The hull's centre needn't be the mesh's origin, so it is scaled, then turned, then
            // moved along with the collider.
            var centre = at + Vector3.Transform(_geometry.HullCentre * _scale, turn);
            into.Add(new TransformedShape(shape, centre, JMatrix.CreateFromQuaternion(turn)));
            return;
        }
        // With row vectors the left matrix acts first: scaling comes before the turn, so it
        // follows the mesh's own axes.
        var toBody = Matrix4x4.CreateScale(_scale) * Matrix4x4.CreateFromQuaternion(turn);
        toBody.Translation = at;
        var corners = _geometry.Triangles.Corners;
        var triangles = new List<JTriangle>(corners.Length / 3);
        for (int i = 0; i < corners.Length; i += 3)
            triangles.Add(
                new JTriangle(
                    Vector3.Transform(corners[i], toBody),
                    Vector3.Transform(corners[i + 1], toBody),
                    Vector3.Transform(corners[i + 2], toBody)
                )
            );
        // Triangles without area, such as those squashed by a zero scale, are left out.
        into.AddRange(TriangleShape.CreateAllShapes(new TriangleMesh(triangles, ignoreDegenerated: true)));
    }

    private protected override bool Measure(Vector3 at, Quaternion turn, Vector3 scale)
    {
        var geometry = _mesh == null ? null : MeshGeometry.Of(_mesh);
        // The bare surface serves only where there is no trigger and the body is missing or
        // kinematic.
        bool isHull = _convex || IsTrigger || Body is { Kinematic: false };
        // Taking over the old scale exactly keeps the comparison below from reporting a new shape
        // for a mere rounding difference.
        if (Engine.Convex.IsSame(scale, _scale))
            scale = _scale;
        // Must be worked out before the fields are overwritten in the next statement.
        bool isReshaped = geometry != _geometry || scale != _scale || isHull != _isHull;
        (_geometry, _scale, _isHull, _at, _turn) = (geometry, scale, isHull, at, turn);
        _toWorld = Matrix4x4.CreateScale(scale) * Matrix4x4.CreateFromQuaternion(turn);
        _toWorld.Translation = at;
        Matrix4x4.Invert(_toWorld, out _toMesh);
        if (geometry == null)
        {
            // Without a mesh the bounds shrink to a single point at the collider's position.
            Bounds = new Bounds(at, at);
            return isReshaped;
        }
        if (isHull)
        {
            // Corners carry only the scale, while place and turn are passed separately, so a
            // collider that merely moved reuses its array. That array exists, because an unchanged
            // form means an earlier call built the hull.
            var corners = isReshaped ? ScaledHull(geometry, scale) : _hull.Corners!;
            _hull = Engine.Convex.Hull(Vector3.Transform(geometry.HullCentre, _toWorld), turn, corners);
        }
        Bounds = MoveBox(new Bounds(_mesh!.Min, _mesh.Max), _toWorld);
        return isReshaped;
    }

    private static Vector3[] ScaledHull(MeshGeometry geometry, Vector3 scale)
    {
        // Works on a copy, so that scaling doesn't alter the corners held by the geometry.
        var corners = geometry.Hull.ToArray();
        for (int i = 0; i < corners.Length; i++)
            corners[i] *= scale;
        return corners;
    }

    /// <summary>
    /// The list belongs to the thread and is refilled by the next call on it, even from another
    /// collider. Copy it before anything that may search again.
    /// </summary>
    private List<int> FindNear(in Bounds box)
    {
        var near = Near.Value!;
        near.Clear();
        // The box is enlarged to fit the mesh's axes, so triangles outside the world box may be
        // found too.
        _geometry!.Triangles.Find(MoveBox(box, _toMesh), near);
        return near;
    }

    private Convex Triangle(int index)
    {
        // Triangle n owns the three corners from n * 3 on: triangle 2 has corners 6, 7 and 8.
        var corners = _geometry!.Triangles.Corners.Slice(index * 3, 3);
        return Engine.Convex.Triangle(
            Vector3.Transform(corners[0], _toWorld),
            Vector3.Transform(corners[1], _toWorld),
            Vector3.Transform(corners[2], _toWorld)
        );
    }

    /// <summary>The box around a box that was moved, turned and scaled.</summary>
    private static Bounds MoveBox(in Bounds box, in Matrix4x4 by)
    {
        // Absolute values add up how far each turned half axis reaches. A box with halves of 1,
        // turned by 45 degrees about Z, gets 0.707 + 0.707 = 1.414 in X and Y and stays 1 in Z.
        var half = box.Size / 2;
        var x = Vector3.Abs(new Vector3(by.M11, by.M12, by.M13)) * half.X;
        var y = Vector3.Abs(new Vector3(by.M21, by.M22, by.M23)) * half.Y;
        var z = Vector3.Abs(new Vector3(by.M31, by.M32, by.M33)) * half.Z;
        return Bounds.Around(Vector3.Transform(box.Centre, by), x + y + z);
    }
}

using System.Runtime.CompilerServices;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Engine;

/// <summary>What colliders need to know of a mesh. Worked out once, then shared by all colliders and games.</summary>
internal sealed class MeshGeometry
{
    private static readonly ConditionalWeakTable<Mesh, MeshGeometry> Known = [];

    private readonly Mesh _mesh;
    private readonly Lazy<TriangleTree> _triangles;
    private readonly Lazy<Vector3[]> _hull;
    private readonly Lock _lock = new();
    private PointCloudShape? _shape;
    private Vector3 _shapeScale;

    private MeshGeometry(Mesh mesh)
    {
        _mesh = mesh;
        _triangles = new Lazy<TriangleTree>(() => new TriangleTree(MakeCorners()));
        _hull = new Lazy<Vector3[]>(MakeHull);
    }

    public TriangleTree Triangles => _triangles.Value;

    /// <summary>The outermost vertices, seen from <see cref="HullCentre"/>.</summary>
    public ReadOnlySpan<Vector3> Hull => _hull.Value;

    public Vector3 HullCentre => _mesh.Centre;

    /// <summary>A flat mesh encloses nothing, so its hull can't be simulated.</summary>
    public bool IsFlat
    {
        get
        {
            var size = _mesh.Max - _mesh.Min;
            return MathF.Min(size.X, MathF.Min(size.Y, size.Z)) < 1e-3f * size.Length();
        }
    }

    public static MeshGeometry Of(Mesh mesh) => Known.GetValue(mesh, static mesh => new MeshGeometry(mesh));

    /// <summary>
    /// A new shape of the hull, for one simulated body. Measuring a hull is slow, so equal ones are copies.
    /// </summary>
    public RigidBodyShape MakeHullShape(Vector3 scale)
    {
        lock (_lock)
        {
            if (_shape == null || _shapeScale != scale)
            {
                var corners = Array.ConvertAll(_hull.Value, corner => (JVector)(corner * scale));
                _shape = new PointCloudShape(corners);
                _shapeScale = scale;
            }
            return _shape.Clone();
        }
    }

    private Vector3[] MakeHull()
    {
        var vertices = Array.ConvertAll(_mesh.Vertices, vertex => (JVector)(vertex.Position - _mesh.Centre));
        var corners = ShapeHelper.SampleHull(vertices, 2);
        return [.. corners.Select(static corner => (Vector3)corner)];
    }

    /// <summary>Three corners a triangle, so wound that the edges' cross product looks out of the surface.</summary>
    private Vector3[] MakeCorners()
    {
        var corners = new Vector3[_mesh.Indices.Length];
        for (int i = 0; i + 2 < corners.Length; i += 3)
        {
            ref readonly var a = ref _mesh.Vertices[_mesh.Indices[i]];
            ref readonly var b = ref _mesh.Vertices[_mesh.Indices[i + 1]];
            ref readonly var c = ref _mesh.Vertices[_mesh.Indices[i + 2]];
            var outward = a.Direction + b.Direction + c.Direction;
            var wound = Vector3.Cross(b.Position - a.Position, c.Position - a.Position);
            bool isTurned = Vector3.Dot(outward, wound) < 0;
            corners[i] = a.Position;
            corners[i + 1] = isTurned ? c.Position : b.Position;
            corners[i + 2] = isTurned ? b.Position : c.Position;
        }
        return corners;
    }
}

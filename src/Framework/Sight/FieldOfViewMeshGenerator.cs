namespace Velmora;

/// <summary>
/// The area that can be seen from its object: a slice of the ground in front of it, cut off by obstacles. A
/// <c>FieldOfViewDetector</c> finds who is there, a <c>FieldOfView</c> shows it.
/// </summary>
public sealed class FieldOfViewMeshGenerator : Component
{
    public float ViewRadius { get; set; } = 10;

    /// <summary>The angle in degrees, half of it on each side of the object's front.</summary>
    public float ViewAngle { get; set; } = 90;

    /// <summary>The layers of what it looks for, with one bit for each.</summary>
    public required uint TargetMask { get; init; }

    /// <summary>The layers that block the view, with one bit for each.</summary>
    public required uint ObstacleMask { get; init; }

    /// <summary>The number of rays in a degree.</summary>
    public float MeshResolution { get; set; } = .25f;

    /// <summary>How often the gap between two rays is halved to find the edge of an obstacle there.</summary>
    public int EdgeResolveIterations { get; set; } = 5;

    /// <summary>
    /// World units by which one of two obstacles side by side must be farther away to have an edge between them.
    /// </summary>
    public float EdgeDistanceThreshold { get; set; } = .5f;

    /// <summary>World units by which the mesh reaches into the obstacles, so that the player sees their feet.</summary>
    public float MaskCutawayDistance { get; set; } = .1f;

    /// <summary>Makes a mesh of the present view for this very place. It is white, so that a tint colours it.</summary>
    public Mesh Generate()
    {
        var outline = new List<ViewCastInfo>();
        FindOutline(outline);
        var vertices = new Vertex[outline.Count + 1];
        vertices[0] = VertexAt(Vector3.Zero);
        for (var i = 0; i < outline.Count; i++)
            vertices[i + 1] = VertexAt(
                Transform.ToLocalPoint(outline[i].Point) + new Vector3(0, 0, MaskCutawayDistance)
            );

        var indices = new ushort[(outline.Count - 1) * 3];
        for (var i = 0; i < outline.Count - 1; i++)
            (indices[i * 3 + 1], indices[i * 3 + 2]) = ((ushort)(i + 1), (ushort)(i + 2));
        return Mesh.FromWorld("View Mesh", vertices, indices);
    }

    /// <summary>Fills a list with the far edge of the view, from its left side to its right one.</summary>
    public void FindOutline(List<ViewCastInfo> into)
    {
        into.Clear();
        var steps = Math.Max(1, (int)MathF.Round(ViewAngle * MeshResolution));
        var left = Transform.Angles.Y - ViewAngle / 2;
        var last = ViewCast(left);
        into.Add(last);
        for (var i = 1; i <= steps; i++)
        {
            var cast = ViewCast(left + ViewAngle * i / steps);
            if (!GoesOn(last, cast))
            {
                var edge = FindEdge(last, cast);
                if (edge.Before is { } before)
                    into.Add(before);
                if (edge.Behind is { } behind)
                    into.Add(behind);
            }
            into.Add(cast);
            last = cast;
        }
    }

    /// <param name="angleInDegrees">The angle to the right of the object's front, or of the world's north.</param>
    public Vector3 DirFromAngle(float angleInDegrees, bool angleIsGlobal)
    {
        var yaw = angleIsGlobal ? angleInDegrees : angleInDegrees + Transform.Angles.Y;
        var (x, z) = MathF.SinCos(yaw * MathF.PI / 180);
        return new Vector3(x, 0, z);
    }

    /// <summary>How far it sees in a direction.</summary>
    public ViewCastInfo ViewCast(float globalAngle)
    {
        var way = DirFromAngle(globalAngle, angleIsGlobal: true);
        return Game.Current.Physics.Ray(Transform.Position, way, ViewRadius, ObstacleMask) is { } hit
            ? new ViewCastInfo(true, hit.Point, hit.Distance, globalAngle)
            : new ViewCastInfo(false, Transform.Position + way * ViewRadius, ViewRadius, globalAngle);
    }

    /// <summary>Closes in on the edge of an obstacle between two directions.</summary>
    public EdgeInfo FindEdge(in ViewCastInfo minCast, in ViewCastInfo maxCast)
    {
        var (least, most) = (minCast.Angle, maxCast.Angle);
        var edge = default(EdgeInfo);
        for (var i = 0; i < EdgeResolveIterations; i++)
        {
            var middle = ViewCast((least + most) / 2);
            if (GoesOn(minCast, middle))
                (least, edge) = (middle.Angle, edge with { Before = middle });
            else
                (most, edge) = (middle.Angle, edge with { Behind = middle });
        }
        return edge;
    }

    private static Vertex VertexAt(Vector3 place) =>
        new()
        {
            Position = place,
            Direction = Vector3.UnitY,
            Color = 0xffffff,
            Surface = 0xff,
        };

    private bool GoesOn(in ViewCastInfo from, in ViewCastInfo to) =>
        from.Hit == to.Hit && MathF.Abs(from.Distance - to.Distance) <= EdgeDistanceThreshold;
}

/// <param name="Hit">True if an obstacle ends the view there.</param>
/// <param name="Angle">Degrees to the right of the world's north.</param>
public readonly record struct ViewCastInfo(bool Hit, Vector3 Point, float Distance, float Angle);

/// <summary>The nearest casts on both sides of an edge that were found.</summary>
public readonly record struct EdgeInfo(ViewCastInfo? Before, ViewCastInfo? Behind)
{
    public Vector3? PointA => Before?.Point;
    public Vector3? PointB => Behind?.Point;
}

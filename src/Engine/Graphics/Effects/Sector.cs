namespace Engine;

/// <summary>A disc or a slice of one.</summary>
public sealed class Sector : GroundMark
{
    private const float DegreesPerPiece = 6;

    public float Radius { get; set; } = 3;

    /// <summary>The angle in degrees, half of it on each side of the object's front.</summary>
    public float Angle { get; set; } = 360;

    /// <summary>
    /// How far it gets at some angles to the right of its front, such as where walls stand, from its left side to its
    /// right. If empty, it has the full radius everywhere.
    /// </summary>
    public List<(float Angle, float Distance)> Reach { get; } = [];

    private int Corners => Math.Max(2, Reach.Count);

    /// <returns>How far it gets at such an angle, whatever its radius is just now.</returns>
    public float ReachAt(float angle)
    {
        var i = 1;
        while (i < Corners - 1 && angle > Corner(i).Angle)
            i++;
        return Between(Corner(i - 1), Corner(i), angle).Distance;
    }

    protected internal override void Draw(EffectBatch batch)
    {
        var middle = Transform.Position + new Vector3(0, Lift, 0);
        var filled = Math.Clamp(Filled, 0, 1);
        var first = Edge(Corner(0));
        var from = first;
        for (var i = 1; i < Corners; i++)
        {
            var (last, next) = (Corner(i - 1), Corner(i));
            var pieces = Math.Max(1, MathF.Ceiling((next.Angle - last.Angle) / DegreesPerPiece));
            for (var piece = 1; piece <= pieces; piece++)
            {
                var to = Edge(Between(last, next, float.Lerp(last.Angle, next.Angle, piece / pieces)));
                batch.Area(middle, middle + from, middle + to, middle, Color, Added);
                if (filled > 0)
                    batch.Area(middle, middle + from * filled, middle + to * filled, middle, FilledColor, Added);
                DrawRim(batch, middle, from, to);
                from = to;
            }
        }
        if (Angle >= 360)
            return;

        // The sides are drawn over the ground, which would dim them.
        DrawSide(batch, middle, first, 1);
        DrawSide(batch, middle, from, -1);
    }

    private static (float Angle, float Distance) Between(
        (float Angle, float Distance) left,
        (float Angle, float Distance) right,
        float angle
    )
    {
        var part = (angle - left.Angle) / MathF.Max(1e-6f, right.Angle - left.Angle);
        return (angle, float.Lerp(left.Distance, right.Distance, part));
    }

    private (float Angle, float Distance) Corner(int i) =>
        Reach.Count > 0 ? Reach[i] : ((i - .5f) * Math.Clamp(Angle, 0, 360), Radius);

    private Vector3 Edge((float Angle, float Distance) corner)
    {
        var (x, z) = MathF.SinCos(corner.Angle * MathF.PI / 180);
        return Transform.ToWorldDirection(new(x, 0, z)) * Math.Min(Radius, corner.Distance) * Transform.Scale.X;
    }

    private void DrawRim(EffectBatch batch, Vector3 middle, Vector3 from, Vector3 to)
    {
        if (RimWidth <= 0)
            return;

        var (a, b) = (Inner(from), Inner(to));
        batch.Area(middle + a, middle + from, middle + to, middle + b, RimColor, Added);
    }

    private void DrawSide(EffectBatch batch, Vector3 middle, Vector3 edge, float inwards)
    {
        if (RimWidth <= 0)
            return;

        var across = Vector3.Normalize(new Vector3(edge.Z, 0, -edge.X) + new Vector3(0, 1e-9f, 0)) * RimWidth * inwards;
        batch.Area(middle, middle + edge, middle + edge + across, middle + across, RimColor, Added);
    }

    private Vector3 Inner(Vector3 edge)
    {
        var length = edge.Length();
        return length <= RimWidth ? default : edge * (1 - RimWidth / length);
    }
}

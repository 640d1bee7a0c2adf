namespace Engine;

/// <summary>A disc or a slice of one.</summary>
public sealed class Sector : GroundMark
{
    private const float DegreesPerPiece = 6;

    public float Radius { get; set; } = 3;

    /// <summary>Degrees, half of them on each side of the object's front.</summary>
    public float Angle { get; set; } = 360;

    /// <summary>How far it gets, from its left side to its right one in equal steps, as where walls stand; empty for the full radius everywhere.</summary>
    public List<float> Reach { get; } = [];

    protected internal override void Draw(EffectBatch batch)
    {
        var angle = Math.Clamp(Angle, 0, 360);
        var pieces = Math.Max(Reach.Count - 1, (int)MathF.Ceiling(angle / DegreesPerPiece));
        var middle = Transform.Position + new Vector3(0, Lift, 0);
        var scale = Transform.Scale.X;
        var filled = Math.Clamp(Filled, 0, 1);
        var first = Edge(0) * scale;
        var from = first;
        for (var i = 1; i <= pieces; i++)
        {
            var to = Edge(i / (float)pieces) * scale;
            batch.Area(middle, middle + from, middle + to, middle, Color, Added);
            if (filled > 0)
                batch.Area(middle, middle + from * filled, middle + to * filled, middle, FilledColor, Added);
            DrawRim(batch, middle, from, to);
            from = to;
        }
        if (angle >= 360)
            return;

        // Over the ground, which would dim them.
        DrawSide(batch, middle, first, 1);
        DrawSide(batch, middle, from, -1);
    }

    /// <param name="part">From the left side, 0, to the right one, 1.</param>
    private Vector3 Edge(float part)
    {
        var yaw = (part - .5f) * Math.Clamp(Angle, 0, 360) * MathF.PI / 180;
        var way = Transform.ToWorldDirection(new(MathF.Sin(yaw), 0, MathF.Cos(yaw)));
        return way * ReachAt(part);
    }

    private float ReachAt(float part)
    {
        if (Reach.Count == 0)
            return Radius;

        var place = part * (Reach.Count - 1);
        var before = (int)place;
        var after = Math.Min(before + 1, Reach.Count - 1);
        return Math.Min(Radius, float.Lerp(Reach[before], Reach[after], place - before));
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

namespace Engine;

/// <summary>A line or beam through points, as wide from near as it is from far.</summary>
public sealed class Line : Effect
{
    public List<Vector3> Points { get; set; } = [];

    /// <summary>False if the points are on the object.</summary>
    public bool InWorld { get; set; }

    /// <summary>Half the width at both ends, in world units.</summary>
    public float Width { get; set; } = .1f;
    public float? EndWidth { get; set; }
    public Color Color { get; set; } = Color.White;
    public Color? EndColor { get; set; }

    /// <summary>How it is drawn: 1 adds light, 0 covers like paint.</summary>
    public float Added { get; set; } = 1;

    public void Set(Vector3 from, Vector3 to)
    {
        Points.Clear();
        Points.Add(from);
        Points.Add(to);
    }

    protected internal override void Draw(EffectBatch batch)
    {
        var (fromLeft, fromRight) = (Vector3.Zero, Vector3.Zero);
        var fromColor = Color;
        for (var i = 0; i < Points.Count && Points.Count > 1; i++)
        {
            var part = i / (float)(Points.Count - 1);
            var place = At(i);
            var before = At(Math.Max(0, i - 1));
            var after = At(Math.Min(Points.Count - 1, i + 1));
            var side = batch.SideOf(before, after) * float.Lerp(Width, EndWidth ?? Width, part);
            var color = Color.Lerp(Color, EndColor ?? Color, part);
            if (i > 0)
                batch.Band(fromLeft, fromRight, place + side, place - side, fromColor, color, Added);
            (fromLeft, fromRight, fromColor) = (place - side, place + side, color);
        }
    }

    private Vector3 At(int index) => InWorld ? Points[index] : Transform.ToWorldPoint(Points[index]);
}

namespace Engine;

/// <summary>Something painted on the floor: a danger zone, a footprint, a scorch mark, a selection ring.</summary>
public sealed class Decal : Effect
{
    private const float Lift = .08f;

    /// <summary>Half its width and half its length, in world units, turned with the object.</summary>
    public Vector2 Size { get; set; } = new(1);
    public Color Color { get; set; } = Color.White;

    /// <summary>How it is drawn: 1 adds light, 0 covers like paint.</summary>
    public float Added { get; set; }

    /// <summary>How sharp its edge is: 0 fades from the middle on, 1 has an edge.</summary>
    public float Hardness { get; set; } = 1;

    /// <summary>The size of the hole in its middle: 0 is full, .9 a thin ring.</summary>
    public float Hole { get; set; }

    /// <summary>True for a lane instead of a disc.</summary>
    public bool IsSquare { get; set; }

    /// <summary>A drawn picture that is shown instead of a shape.</summary>
    public Sprite? Sprite { get; set; }

    internal override bool IsOnFloor => true;

    protected internal override void Draw(EffectBatch batch)
    {
        var centre = Transform.Position + new Vector3(0, Lift, 0);
        var scale = Transform.Scale;
        var x = Transform.ToWorldDirection(Vector3.UnitX) * Size.X * scale.X;
        var z = Transform.ToWorldDirection(Vector3.UnitZ) * Size.Y * scale.Z;
        var (a, b, c, d) = (centre - x - z, centre + x - z, centre + x + z, centre - x + z);
        if (Sprite is not null)
            batch.Picture(Sprite, a, b, c, d, Color, Added);
        else if (IsSquare)
            batch.Area(a, b, c, d, Color, Added);
        else
            batch.Quad(a, b, c, d, Color, Added, Hardness, Hole);
    }
}

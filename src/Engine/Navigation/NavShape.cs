namespace Engine;

/// <summary>A circle or turned rectangle with round corners on the ground, as high as it reaches.</summary>
internal readonly struct NavShape
{
    private readonly Vector3 _centre;
    private readonly Vector2 _right;
    private readonly Vector2 _half;
    private readonly float _radius;
    private readonly float _below;
    private readonly float _above;

    private NavShape(Vector3 centre, Vector2 right, Vector2 half, float radius, float below, float above)
    {
        (_centre, _right, _half, _radius, _below, _above) = (centre, right, half, radius, below, above);
    }

    /// <summary>The box around the shape, as wide as it can be in any turn.</summary>
    public Bounds Bounds
    {
        get
        {
            float reach = _half.Length() + _radius;
            return new Bounds(_centre - new Vector3(reach, _below, reach), _centre + new Vector3(reach, _above, reach));
        }
    }

    public static NavShape Circle(Vector3 centre, float radius) =>
        new(centre, Vector2.UnitX, default, radius, radius, radius);

    public static NavShape Box(Vector3 centre, Quaternion turn, Vector3 size)
    {
        var right = Vector3.Transform(Vector3.UnitX, turn);
        var flat = new Vector2(right.X, right.Z);
        flat = flat.LengthSquared() > 1e-6f ? Vector2.Normalize(flat) : Vector2.UnitX;
        return new NavShape(centre, flat, new Vector2(size.X, size.Z) / 2, 0, size.Y / 2, size.Y / 2);
    }

    /// <summary>What an agent's middle has to keep off, so that the agent does.</summary>
    public NavShape GrownFor(NavSettings agent) =>
        new(_centre, _right, _half, _radius + agent.Radius, _below + agent.Height, _above + agent.Climb);

    public bool Contains(Vector3 point)
    {
        float up = point.Y - _centre.Y;
        if (!(up <= _above && up >= -_below))
            return false;
        var offset = new Vector2(point.X - _centre.X, point.Z - _centre.Z);
        var local = Vector2.Abs(new Vector2(Vector2.Dot(offset, _right), _right.X * offset.Y - _right.Y * offset.X));
        return Vector2.Max(local - _half, default).LengthSquared() < _radius * _radius + 1e-6f;
    }
}

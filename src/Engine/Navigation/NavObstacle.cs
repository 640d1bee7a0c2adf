namespace Engine;

/// <summary>
/// Something to walk around that may vanish, like a rock. It takes its place when it is enabled: after moving it,
/// call <see cref="Place"/>.
/// </summary>
public sealed class NavObstacle : Component
{
    private NavShape _shape;

    /// <summary>The radius of a round obstacle.</summary>
    public float Radius { get; set; } = 1;

    /// <summary>The size of a box that turns with the object. Zero makes the obstacle round.</summary>
    public Vector3 Size { get; set; }

    public Vector3 Centre { get; set; }

    internal ref readonly NavShape Shape => ref _shape;

    public void Place()
    {
        if (!IsActive)
            return;
        var navigation = Game.Current.Navigation;
        navigation.Remove(this);
        _shape = MakeShape();
        navigation.Add(this);
    }

    protected override void OnEnable()
    {
        _shape = MakeShape();
        Game.Current.Navigation.Add(this);
    }

    protected override void OnDisable() => Game.Current.Navigation.Remove(this);

    private NavShape MakeShape()
    {
        var centre = Transform.ToWorldPoint(Centre);
        var scale = Transform.Scale;
        return Size == default
            ? NavShape.Circle(centre, Radius * MathF.Max(scale.X, scale.Z))
            : NavShape.Box(centre, Transform.Rotation, Size * scale);
    }
}

namespace Engine;

/// <summary>
/// The root of a screen. Its units are pixels of a 1280x720 screen; larger screens show the same, sharper.
/// </summary>
[Order(-100)]
public sealed class Canvas : Component, IScreen
{
    /// <summary>Pixels that a unit in the world is drawn with.</summary>
    private const float WorldSharpness = 2;

    /// <summary>Canvases with a higher order are drawn later and get the pointer first.</summary>
    public int Order { get; set; }

    /// <summary>
    /// True if it fills the screen: nothing below it is drawn, unless its own group lets it shine through.
    /// </summary>
    public bool IsCover { get; set; }

    internal bool HidesOthers => IsCover && (Get<CanvasGroup>() is not { } group || group.Alpha >= 1);

    /// <summary>Whether the pointer meets anything on it.</summary>
    public bool TakesPointer { get; set; } = true;

    /// <summary>Units that the screen needs at least; in a smaller window they are drawn smaller.</summary>
    public Vector2 Reference { get; set; } = new(1280, 720);

    /// <summary>The same for windows that are higher than wide. For screens that have room to spare.</summary>
    public Vector2? UprightReference { get; set; }

    /// <summary>Pixels for each unit.</summary>
    [Runtime]
    public float Scale { get; private set; } = 1;

    /// <summary>Leads from its middle, with y down, to pixels.</summary>
    internal Matrix3x2 ToPixels { get; private set; } = Matrix3x2.Identity;

    protected override void OnEnable()
    {
        Canvases.Current.Add(this);
        // Parts that come to life with the canvas ask for its scale.
        Fit(Display.Current.Pixels);
    }

    protected override void OnDisable() => Canvases.Current.Remove(this);

    /// <summary>
    /// Stands in the world at its Transform instead of on the screen: a sign, a price. Its size is that of its
    /// rectangle, its units are those of the world times the Transform's scale. It lies over the world's picture.
    /// </summary>
    public bool IsInWorld { get; set; }

    /// <summary>
    /// The order of drawing. Canvases in the world lie below all that are on the screen, so no words hide behind a
    /// sign.
    /// </summary>
    internal (bool IsOnScreen, int Order) Depth => (!IsInWorld, Order);

    /// <summary>Brings the canvas to the size of the screen. Room beyond the reference goes to the anchors.</summary>
    internal void Fit(Vector2 screen)
    {
        if (IsInWorld)
        {
            Scale = WorldSharpness;
            ToPixels = Matrix3x2.CreateScale(Scale);
            Rect.PlaceRoot(Rect.SizeDelta);
            return;
        }

        var needed = screen.Y > screen.X ? UprightReference ?? Reference : Reference;
        Scale = MathF.Max(0.05f, MathF.Min(screen.X / needed.X, screen.Y / needed.Y));
        ToPixels = Matrix3x2.CreateScale(Scale) * Matrix3x2.CreateTranslation(screen / 2);
        Rect.PlaceRoot(screen / Scale);
    }

    /// <summary>Brings what was drawn flat to its place in the camera's picture.</summary>
    internal void Project(Span<CanvasVertex> vertices)
    {
        // A sign isn't seen from behind.
        if (
            Camera.Main is not { } camera
            || Vector3.Dot(Transform.Position - camera.Transform.Position, Transform.Forward) < 0
        )
        {
            vertices.Clear();
            return;
        }

        var screen = Display.Current.Pixels;
        var toWorld = Transform.ToWorld;
        var isOutOfSight = false;
        foreach (ref var vertex in vertices)
        {
            var place = Vector3.Transform(new Vector3(vertex.X, -vertex.Y, 0) / Scale, toWorld);
            var seen = camera.ToViewport(place);
            isOutOfSight |= seen.Z < camera.Near || seen.Z > camera.Far;
            vertex.X = seen.X * screen.X;
            vertex.Y = (1 - seen.Y) * screen.Y;
        }

        if (isOutOfSight)
            vertices.Clear();
    }
}

namespace Engine;

/// <summary>The root of a screen. Its units are pixels of a 1280x720 screen; larger screens show the same, sharper.</summary>
[Order(-100)]
public sealed class Canvas : Component
{
    /// <summary>Higher ones are drawn later and get the pointer first.</summary>
    public int Order { get; set; }

    /// <summary>Whether the pointer meets anything on it.</summary>
    public bool TakesPointer { get; set; } = true;

    public Vector2 Reference { get; set; } = new(1280, 720);

    /// <summary>Pixels of a unit.</summary>
    [Runtime]
    public float Scale { get; private set; } = 1;

    /// <summary>From its middle, with y down, to pixels.</summary>
    internal Matrix3x2 ToPixels { get; private set; } = Matrix3x2.Identity;

    protected override void OnEnable() => Canvases.Current.Add(this);

    protected override void OnDisable() => Canvases.Current.Remove(this);

    /// <summary>Room that the window has more than the reference goes to the anchors.</summary>
    internal void Fit(Vector2 screen)
    {
        Scale = MathF.Max(0.05f, MathF.Min(screen.X / Reference.X, screen.Y / Reference.Y));
        ToPixels = Matrix3x2.CreateScale(Scale) * Matrix3x2.CreateTranslation(screen / 2);
        Rect.PlaceRoot(screen / Scale);
    }

    internal void Project(QuadBatch batch, int first) { }
}

namespace Engine;

/// <summary>Keeps an object of a canvas over a place in the world: names, health, numbers, markers of goals.</summary>
[Order(WorldAnchor.Turn)]
public sealed class WorldAnchor : Component
{
    /// <summary>The order of the anchor. A component that corrects its place must have a higher one.</summary>
    public const int Turn = 1000;

    /// <summary>What is followed; without one, <see cref="Point"/> alone counts.</summary>
    public Transform? Target { get; set; }

    /// <summary>The followed place in the world, as an offset from the target if there is one.</summary>
    public Vector3 Point { get; set; }

    /// <summary>How far it is moved on the canvas, in canvas units, y up.</summary>
    public Vector2 Shift { get; set; }

    /// <summary>If set, it stays inside the screen at this distance from its edges instead of leaving it.</summary>
    public Vector2? EdgeMargin { get; set; }

    /// <summary>Whether the place itself is on the screen.</summary>
    [Runtime]
    public bool IsInSight { get; private set; }

    protected override void OnEnable() => Follow();

    protected override void OnLateFrame() => Follow();

    private void Follow()
    {
        if (Camera.Main is not { } camera || GameObject.Parent is not { } parent)
            return;
        var world = Target.Exists() ? Target.Position + Point : Point;
        var seen = camera.ToViewport(world);
        IsInSight = camera.Shows(world);
        var share = new Vector2(seen.X, 1 - seen.Y);
        if (EdgeMargin is null && (seen.Z <= 0 || seen.Z > camera.Far))
            share = new Vector2(-10);
        else if (seen.Z <= 0)
            share = BehindCamera(share);

        var screen = Display.Current.Pixels;
        var pixels = share * screen;
        if (EdgeMargin is { } margin)
        {
            var border = margin * Canvases.Current.ScaleOf(parent);
            pixels = Vector2.Clamp(pixels, border, Vector2.Max(border, screen - border));
        }

        var at = parent.Rect.PointAt(pixels) + Shift;
        Transform.LocalPosition = new Vector3(at, Transform.LocalPosition.Z);
    }

    /// <summary>Pushed out to the lower edge, on the side to turn to.</summary>
    private static Vector2 BehindCamera(Vector2 share) => new(share.X, 2);
}

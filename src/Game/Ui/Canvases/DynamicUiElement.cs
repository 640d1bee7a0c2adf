namespace Torvik.Ui;

/// <summary>An element that is over a point of the world. Its owner sets the point as often as it moves.</summary>
public class DynamicUiElement : Component
{
    private bool _isInited;

    public bool ClampToScreenEdge { get; set; }

    /// <summary>The distance from every edge, as a part of the screen.</summary>
    public float ScreenOffset { get; set; } = 0.05f;

    /// <summary>True if it glides to its place instead of jumping.</summary>
    public bool SmoothMovement { get; set; }

    /// <summary>How quickly it glides, by the distance that is left as a part of the screen.</summary>
    public Curve SmoothnessCurve { get; set; } = Curve.Linear((0, 4), (1, 20));

    /// <summary>True if it keeps the two distances below instead of <see cref="ScreenOffset"/>.</summary>
    public bool SeparateOffsets { get; set; }
    public float ScreenOffsetX { get; set; } = 0.05f;
    public float ScreenOffsetY { get; set; } = 0.05f;

    public void UpdatePosition(Vector3 worldPoint)
    {
        if (!_isInited || Camera.Main is not { } camera)
            return;

        var seen = camera.ToViewport(worldPoint);
        // A place behind the camera is shown at the edge on the side to turn to, or not at all.
        var place = seen.Z > 0 ? new Vector2(seen.X, seen.Y) : new Vector2(seen.X < 0.5f ? -1 : 2, -1);
        // In languages that begin on the right, anchors count from there, but the world isn't mirrored.
        if (GameObject.Parent?.Rect is { IsMirrored: true, KeepsSides: false })
            place.X = 1 - place.X;
        if (ClampToScreenEdge)
        {
            var edge = SeparateOffsets ? new Vector2(ScreenOffsetX, ScreenOffsetY) : new Vector2(ScreenOffset);
            place = Vector2.Clamp(place, edge, Vector2.One - edge);
        }

        if (SmoothMovement)
        {
            var from = Rect.AnchorMin;
            var share = SmoothnessCurve.At(Vector2.Distance(from, place)) * Time.Delta;
            place = Vector2.Lerp(from, place, Math.Clamp(share, 0, 1));
        }

        Rect.AnchorMin = place;
        Rect.AnchorMax = place;
    }

    protected override void OnCreate()
    {
        Rect.Position = default;
        Init();
        _isInited = true;
    }

    protected virtual void Init() { }
}

using Torvik.Ui;

namespace Torvik.Town;

/// <summary>
/// Lets the camera beside it see a place on one half of the picture, since its screen covers the other: the right one, or
/// the left one in languages that begin there.
/// </summary>
public sealed class RoomForScreen : Component
{
    /// <summary>Where the middle of the place is, from the parent.</summary>
    public Vector3 Place { get; set; }

    /// <summary>How far the camera looks past it, in world units, in a window of the usual shape.</summary>
    public float Aside { get; set; }

    public float Distance { get; set; } = 16.5f;

    /// <summary>Degrees down.</summary>
    public float Pitch { get; set; } = 36;

    // The window and the language may be others than at the last visit.
    protected override void OnEnable()
    {
        var canvas = MainCanvas.Instance?.Canvas;
        var share = canvas is null ? 1 : canvas.Scale * canvas.Reference.Y / Display.Current.Pixels.Y;
        var aim = Place + new Vector3(Canvases.Current.IsFromRight ? Aside : -Aside, 0, 0) * share;
        var (sine, cosine) = MathF.SinCos(float.DegreesToRadians(Pitch));
        Transform.LocalPosition = aim + new Vector3(0, sine, cosine) * Distance;
        Transform.LocalAngles = new(Pitch, 180, 0);
    }
}

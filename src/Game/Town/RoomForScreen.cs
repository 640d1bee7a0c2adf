using Torvik.Ui;

namespace Torvik.Town;

/// <summary>
/// Lets the camera beside it see a place on one half of the picture, since its screen covers the other: the right one, or
/// the left one in languages that begin there. High windows have room over the screen.
/// </summary>
public sealed class RoomForScreen : Component
{
    /// <summary>How far it looks below the place in a high window, in world units.</summary>
    private const float Below = 2.6f;

    /// <summary>Times as far away it stands there, for there is less room from side to side.</summary>
    private const float StepBack = 1.25f;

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
        var (sine, cosine) = MathF.SinCos(float.DegreesToRadians(Pitch));
        var isUpright = Display.Current.IsUpright;
        var aim = isUpright
            ? Place - new Vector3(0, cosine, -sine) * Below
            : Place + new Vector3(Canvases.Current.IsFromRight ? Aside : -Aside, 0, 0) * share;
        Transform.LocalPosition = aim + new Vector3(0, sine, cosine) * Distance * (isUpright ? StepBack : 1);
        Transform.LocalAngles = new(Pitch, 180, 0);
    }
}

using Torvik.Ui;

namespace Torvik.Town;

/// <summary>
/// Lets the camera beside it show a place on one half of the picture, since a screen covers the other. It is the right
/// half, or the left one in languages that begin on the right. High windows have room above the screen.
/// </summary>
public sealed class RoomForScreen : Component
{
    /// <summary>World units by which it looks below the place in a high window.</summary>
    private const float Below = 2.6f;

    /// <summary>A factor on its distance in a high window, where there is less room from side to side.</summary>
    private const float StepBack = 1.25f;

    /// <summary>The middle of the place, seen from the parent.</summary>
    public Vector3 Place { get; set; }

    /// <summary>World units by which the camera looks past the place, in a window of the usual shape.</summary>
    public float Aside { get; set; }

    public float Distance { get; set; } = 16.5f;

    /// <summary>Degrees by which the camera looks down.</summary>
    public float Pitch { get; set; } = 36;

    protected override void OnEnable() => MakeRoom();

    // The window may change its shape at any time.
    protected override void OnFrame() => MakeRoom();

    private void MakeRoom()
    {
        var canvas = MainCanvas.Instance?.Canvas;
        var window = Display.Current.Pixels;
        var share = canvas is null ? 1 : canvas.Scale * canvas.Reference.Y / window.Y;
        var (sine, cosine) = MathF.SinCos(float.DegreesToRadians(Pitch));
        var (below, distance) = (0f, Distance);
        if (Display.Current.IsUpright)
        {
            // The higher the window, the less room is beside the screen, and the more above it.
            share *= MathF.Max(0, 2 * window.X / window.Y - 1);
            (below, distance) = (Below, Distance * StepBack);
        }
        var aside = Canvases.Current.IsFromRight ? Aside : -Aside;
        Transform.LocalPosition =
            Place
            + new Vector3(aside * share, 0, 0)
            - new Vector3(0, cosine, -sine) * below
            + new Vector3(0, sine, cosine) * distance;
        Transform.LocalAngles = new(Pitch, 180, 0);
    }
}

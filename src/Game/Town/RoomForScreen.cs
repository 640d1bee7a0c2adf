using Torvik.Ui;

namespace Torvik.Town;

/// <summary>
/// Lets the camera beside it see a place on one half of the picture, since its screen covers the other. That half is the right
/// one, or the left one in languages that begin there. High windows have room over the screen.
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

    protected override void OnEnable() => MakeRoom();

    // The window may change its shape meanwhile.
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

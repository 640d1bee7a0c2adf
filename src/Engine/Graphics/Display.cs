namespace Engine;

/// <summary>What game code knows of the screen and asks of it. Without a window it keeps its first values.</summary>
public sealed class Display
{
    private const string FullScreenKey = "full_screen";

    private static readonly PerGame<Display> Only = new(() => new());

    private readonly List<string> _pictures = [];

    public static Display Current => Only.Value;

    /// <summary>Width and height of the picture in real pixels.</summary>
    public Vector2 Pixels { get; set; } = new(1280, 720);

    /// <summary>What <see cref="Pixels"/> would be in full screen, on the screen where the game was started.</summary>
    public Vector2 ScreenPixels { get; set; } = new(1280, 720);

    /// <summary>True if the picture is higher than wide.</summary>
    public bool IsUpright => Pixels.Y > Pixels.X;

    /// <summary>Real pixels to a pixel of the desktop: 2 on most high-density screens.</summary>
    public float Density { get; set; } = 1;

    public int RefreshRate { get; set; } = 60;

    /// <summary>The most frames a second; 0 for as many as the machine can.</summary>
    public int FrameLimit { get; set; } = 60;

    /// <summary>True if it waits for the screen's own beat before it shows a picture.</summary>
    public bool VerticalSync { get; set; } = true;

    /// <summary>Whether the game fills the screen. This stays as it is when the game is started again.</summary>
    public bool FullScreen
    {
        get => Preferences.GetBool(FullScreenKey);
        set => Preferences.SetBool(FullScreenKey, value);
    }

    public Quality Quality
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            QualityChanged?.Invoke(value);
        }
    } = Quality.High;

    public event Action<Quality>? QualityChanged;

    /// <summary>
    /// The resolution of the world's picture as a share of the window's, on top of what the quality sets. The interface
    /// stays sharp.
    /// </summary>
    public float RenderScale { get; set; } = 1;

    /// <summary>
    /// World units from the middle of the view within which the sun throws shadows. With a longer distance they are
    /// coarser. Null follows the camera.
    /// </summary>
    public float? ShadowDistance { get; set; }

    /// <summary>Whatever opaque covers the whole window locks this: the world is then not drawn.</summary>
    public LockSet World { get; } = new();

    public bool ShowsWorld => !World.IsLocked;

    /// <summary>
    /// True while movements in the world don't matter, as on a map. The world is then drawn once, and again only when
    /// the camera or the light changes.
    /// </summary>
    public bool IsWorldStill { get; set; }

    /// <summary>
    /// Set while a page covers everything. The next picture then takes as long as it needs to prepare what later ones
    /// may suddenly ask for. The renderer takes it back.
    /// </summary>
    public bool IsPreparing { get; set; }

    /// <summary>Models on Low have a third of the triangles.</summary>
    public Detail Detail => Quality == Quality.Low ? Detail.Low : Detail.High;

    /// <summary>False in tests and on servers, where nothing is drawn.</summary>
    public bool HasRenderer { get; internal set; }

    /// <summary>Set by <see cref="Close"/>: the program ends after this frame.</summary>
    public int? ExitCode { get; private set; }

    public void Close(int exitCode = 0) => ExitCode ??= exitCode;

    /// <summary>Writes the finished picture of this frame to a file (.png).</summary>
    public void SavePicture(string path) => _pictures.Add(path);

    /// <summary>Hands the wanted pictures over to the host, once.</summary>
    public bool TakePicture(out string path)
    {
        path = _pictures.Count > 0 ? _pictures[0] : "";
        if (_pictures.Count == 0)
            return false;

        _pictures.RemoveAt(0);
        return true;
    }
}

namespace Velmora;

/// <summary>The camera that draws the world. It belongs beside its <see cref="Engine.Camera"/>.</summary>
public sealed class MainCamera : MonoSingleton<MainCamera>
{
    private static readonly PerGame<Action?> Initialized = new();

    private uint _defaultCullingMask;
    private RenderingPath _path;

    /// <summary>Raised when the camera is there, for code that needs it.</summary>
    public static event Action OnInitialized
    {
        add => Initialized.Value += value;
        remove => Initialized.Value -= value;
    }

    /// <summary>
    /// Raised when the rendering path has changed, by this setter or by the player's choice of quality.
    /// </summary>
    public event Action? OnChanged;

    public Camera Camera { get; private set; } = null!;

    /// <summary>Chooses between the virtual cameras.</summary>
    public CameraRig? Brain { get; private set; }

    /// <summary>
    /// The path that belongs to the quality of the picture. Deferred shading isn't available: setting it changes
    /// nothing.
    /// </summary>
    [Runtime]
    public RenderingPath RenderingPath
    {
        get => PathOf(Display.Current.Quality);
        set
        {
            if (value != RenderingPath && value != RenderingPath.DeferredShading)
                Display.Current.Quality = value == RenderingPath.VertexLit ? Quality.Low : Quality.Medium;
        }
    }

    public void ChangeCulling(CameraCullingSettings cullingSettings) => Camera.Layers = cullingSettings.Mask;

    /// <summary>Shows the layers that the camera showed when it was created.</summary>
    public void RestoreDefaultCulling() => Camera.Layers = _defaultCullingMask;

    protected override void OnCreate()
    {
        base.OnCreate();
        Camera = Need<Camera>();
        Brain = Get<CameraRig>();
        _defaultCullingMask = Camera.Layers;
        _path = RenderingPath;
        Initialized.Value?.Invoke();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        Display.Current.QualityChanged += OnQualityChanged;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        Display.Current.QualityChanged -= OnQualityChanged;
    }

    private static RenderingPath PathOf(Quality quality) =>
        quality == Quality.Low ? RenderingPath.VertexLit : RenderingPath.Forward;

    private void OnQualityChanged(Quality quality)
    {
        if (_path == PathOf(quality))
            return;

        _path = PathOf(quality);
        OnChanged?.Invoke();
    }
}

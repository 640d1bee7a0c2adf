/*
 * Feeds the length of each frame into a buffer and owns the overlay that draws it. Initialize
 * creates both and must run before any other member that touches the graph or the buffer. The
 * place and opacity live in the prefs parameters and are copied to the graph, so both must be
 * written together. Measuring is separate from showing: hiding the graph does not stop it.
 */
namespace Orlith.TesterGUI;

/// <summary>Measures frames from the start on, and shows their graph over the game.</summary>
[RequiredServices(typeof(IMonoBehaviourHostService))]
public sealed class FpsCounterService : CoreService
{
    private readonly PrefsParam<float> _left = new("fpsXStart", .02f);
    private readonly PrefsParam<float> _right = new("fpsXEnd", .98f);
    private readonly PrefsParam<float> _top = new("fpsYStart", .86f);
    private readonly PrefsParam<float> _bottom = new("fpsYEnd", .95f);
    private readonly PrefsParam<float> _opacity = new("fpsOpacity", .8f);

    private FrameTimeBuffer _times = null!;
    private FpsGraphDisplayer _graph = null!;
    private bool _isMeasuring;

    public bool IsVisible => Overlays.Current.Open.Contains(_graph);

    public float Opacity
    {
        get => _opacity.Value;
        // The parameter and the graph get the same value, so the graph changes at once and the
        // getter agrees with it.
        set => _graph.Opacity = _opacity.Value = value;
    }

    /// <summary>The place of the graph, in parts of the screen's width and height.</summary>
    public Area Place
    {
        get => new(_left.Value, _top.Value, _right.Value, _bottom.Value);
        set
        {
            (_left.Value, _top.Value, _right.Value, _bottom.Value) = (value.Left, value.Top, value.Right, value.Bottom);
            _graph.Place = value;
        }
    }

    public void Show() => Overlays.Current.Show(_graph);

    public void Hide() => Overlays.Current.Hide(_graph);

    /// <summary>Marks this moment in the graph.</summary>
    public void PlaceFPSMarker() => _times.PlaceMarker();

    /// <summary>Forgets all frames, so that only what comes now is measured.</summary>
    public void Reset() => _times.Clear();

    protected override void Initialize()
    {
        var settings = Core.Config.GetConfigNode<TesterGUIConfigNode>().FpsCounterSettings;
        _isMeasuring = settings.CaptureInTheBackground;
        _times = new FrameTimeBuffer(settings.SampleCount);
        // The graph starts with the stored opacity and place, read through this service's own
        // getters.
        _graph = new FpsGraphDisplayer(_times, settings) { Opacity = Opacity, Place = Place };
        Core.MonoBehaviourHost!.Update += OnUpdate;
    }

    protected override void Deinitialize()
    {
        Hide();
        Core.MonoBehaviourHost!.Update -= OnUpdate;
    }

    private void OnUpdate()
    {
        // Once true, this stays true, so frames are still measured after the graph and the overlay
        // are shut. The service is then no longer looked up either.
        _isMeasuring = _isMeasuring || IsVisible || Core.GetService<ITesterGUIService>() is { IsVisible: true };
        if (_isMeasuring)
            _times.AddFrame(Time.RealDelta);
    }
}

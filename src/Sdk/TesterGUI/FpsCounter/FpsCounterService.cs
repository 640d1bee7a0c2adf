namespace Orlith.TesterGUI;

/// <summary>Measures frames while the overlay or the graph is open, and shows the graph over the game.</summary>
[RequiredServices(typeof(IMonoBehaviourHostService), typeof(ITesterGUIService))]
public sealed class FpsCounterService : CoreService
{
    private readonly PrefsParam<float> _left = new("fpsXStart", .02f);
    private readonly PrefsParam<float> _right = new("fpsXEnd", .98f);
    private readonly PrefsParam<float> _top = new("fpsYStart", .86f);
    private readonly PrefsParam<float> _bottom = new("fpsYEnd", .95f);
    private readonly PrefsParam<float> _opacity = new("fpsOpacity", .8f);

    private FrameTimes _times = null!;
    private FpsGraph _graph = null!;
    private bool _isMeasuring;

    public bool IsVisible => Overlays.Current.Open.Contains(_graph);

    public float Opacity
    {
        get => _opacity.Value;
        set => _graph.Opacity = _opacity.Value = value;
    }

    /// <summary>In shares of the screen.</summary>
    public Area Place
    {
        get => new(_left.Value, _top.Value, _right.Value, _bottom.Value);
        set
        {
            (_left.Value, _top.Value, _right.Value, _bottom.Value) = (value.Left, value.Top, value.Right, value.Bottom);
            _graph.Place = value;
        }
    }

    public void Show()
    {
        Measure();
        Overlays.Current.Show(_graph);
    }

    public void Hide() => Overlays.Current.Hide(_graph);

    /// <summary>Marks this moment in the graph.</summary>
    public void PlaceFPSMarker() => _times.PlaceMarker();

    protected override void Initialize()
    {
        var settings = Core.Config.GetConfigNode<TesterGUIConfigNode>().FpsCounterSettings;
        _times = new FrameTimes(settings.SampleCount);
        _graph = new FpsGraph(_times, settings) { Opacity = Opacity, Place = Place };
        Core.GetService<ITesterGUIService>()!.OnVisibilityChanged += OnOverlayShown;
    }

    protected override void Deinitialize()
    {
        Hide();
        Core.GetService<ITesterGUIService>()!.OnVisibilityChanged -= OnOverlayShown;
        if (_isMeasuring)
            Core.MonoBehaviourHost!.Update -= OnUpdate;
        _isMeasuring = false;
    }

    private void OnOverlayShown(bool isShown)
    {
        if (isShown)
            Measure();
    }

    private void Measure()
    {
        if (!_isMeasuring)
            Core.MonoBehaviourHost!.Update += OnUpdate;
        _isMeasuring = true;
    }

    private void OnUpdate() => _times.Add(Time.RealDelta);
}

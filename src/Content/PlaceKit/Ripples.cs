namespace Torvik.Content.PlaceKit;

/// <summary>Light that runs over water. Machines without a graphics card have no time for it.</summary>
public sealed class Ripples : Component
{
    private const float Speed = .5f;

    private MeshRenderer _water = null!;
    private Surface _surface = null!;

    public required Color Color { get; init; }

    /// <summary>Where the water runs, 1 long.</summary>
    public required Vector2 Way { get; init; }

    protected override void OnCreate()
    {
        _water = Need<MeshRenderer>();
        _surface = new()
        {
            Flow = Color,
            FlowStrength = .5f,
            FlowSize = 1.1f,
            FlowSpeed = new Vector2(Way.X, -Way.Y) * Speed,
        };
    }

    protected override void OnEnable()
    {
        Display.Current.QualityChanged += Show;
        Show(Display.Current.Quality);
    }

    protected override void OnDisable() => Display.Current.QualityChanged -= Show;

    private void Show(Quality quality) => _water.Surface = quality > Quality.Low ? _surface : null;
}

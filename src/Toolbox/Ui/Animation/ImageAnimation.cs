namespace Torvik.Ui;

/// <summary>Lets the picture beside it go from one colour to another, once or to and fro.</summary>
public sealed class ImageAnimation : Component
{
    private Tween _colorTween;

    public Color StartColor { get; set; } = Color.White;
    public Color EndColor { get; set; } = Color.White;

    /// <summary>Seconds.</summary>
    public float ColorDuration { get; set; } = .5f;
    public Ease ColorEase { get; set; }

    /// <summary>-1 goes on for ever.</summary>
    public int ColorLoops { get; set; } = -1;
    public LoopType ColorLoopType { get; set; } = LoopType.Yoyo;

    /// <summary>Begins whenever it is seen.</summary>
    public bool AutoPlay { get; set; } = true;

    public void Play()
    {
        Stop();
        var image = Need<Graphic>();
        image.Color = StartColor;
        _colorTween = image
            .ColorTo(EndColor, ColorDuration)
            .SetEase(ColorEase)
            .SetLoops(ColorLoops, ColorLoopType)
            .SetUpdate(isIndependentUpdate: true);
    }

    public void Stop() => _colorTween.Kill();

    protected override void OnEnable()
    {
        if (AutoPlay)
            Play();
    }

    protected override void OnDisable() => Stop();
}

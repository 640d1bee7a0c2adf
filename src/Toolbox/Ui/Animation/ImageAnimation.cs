namespace Torvik.Ui;

/// <summary>Changes the colour of the picture on its object from one to another, once or to and fro.</summary>
public sealed class ImageAnimation : Component
{
    private Tween _colorTween;

    public Color StartColor { get; set; } = Color.White;
    public Color EndColor { get; set; } = Color.White;

    /// <summary>Seconds from one colour to the other.</summary>
    public float ColorDuration { get; set; } = .5f;
    public Ease ColorEase { get; set; }

    /// <summary>The number of rounds; -1 for no end.</summary>
    public int ColorLoops { get; set; } = -1;
    public LoopType ColorLoopType { get; set; } = LoopType.Yoyo;

    /// <summary>Whether it begins each time the picture is shown.</summary>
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

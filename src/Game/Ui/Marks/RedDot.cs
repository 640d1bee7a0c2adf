namespace Torvik.Ui;

/// <summary>
/// Marks something new on a button or tab, and beats as long as it is enabled. In a scene with a
/// <see cref="RedDotsContainer"/> it is drawn there, and stays over its button wherever that moves.
/// </summary>
public sealed class RedDot : Component
{
    private Vector3 _restScale;
    private Tween _pulse;
    private RedDotsContainer? _container;

    /// <summary>Seconds of one beat.</summary>
    public float Duration { get; set; } = 0.5f;

    /// <summary>The dot that is seen. It moves to the layer of the dots.</summary>
    public required GameObject Content { get; init; }

    /// <summary>The size to which it grows in a beat.</summary>
    public float Scale { get; set; } = 1.2f;

    /// <summary>True if news elsewhere are shown first: see <see cref="OneDot"/>.</summary>
    public bool CanWait { get; set; }

    public void Play()
    {
        Stop();
        Content.Active = true;
        Content.Transform.LocalScale = _restScale;
        _pulse = Content
            .Transform.ScaleTo(_restScale * Scale, Duration)
            .SetLoops(-1, LoopType.Yoyo)
            .SetUpdate(isIndependentUpdate: true);
    }

    public void Stop()
    {
        _pulse.Kill();
        if (Content.Exists())
            Content.Active = false;
    }

    protected override void OnCreate()
    {
        _restScale = Content.Transform.LocalScale;
        Content.Active = false;
    }

    protected override void OnEnable()
    {
        if (RedDotsContainer.Instance is { } container && Content.Parent != container.GameObject)
        {
            Content.Transform.SetParent(container.Transform, keepWorld: false);
            Content.At(At.Center);
            _container = container;
        }

        Play();
    }

    protected override void OnLateFrame()
    {
        if (_container.Exists())
            Content.Rect.Position = _container.Rect.FromScreen(Rect.Middle);
    }

    protected override void OnDisable() => Stop();

    protected override void OnDestroy()
    {
        if (Content.Exists())
            Content.Destroy();
    }
}

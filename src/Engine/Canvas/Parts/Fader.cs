namespace Engine;

/// <summary>Covers the screen with a colour and uncovers it again, in real time. Blocks the pointer while it covers anything.</summary>
public sealed class Fader : Graphic
{
    private float _from;
    private float _to;
    private float _seconds;
    private float _time;
    private Action? _done;

    public Fader()
    {
        Color = Color.Black;
        TakesPointer = false;
    }

    /// <summary>0 to 1.</summary>
    public float Cover { get; set; }

    [Runtime]
    public bool IsFading { get; private set; }

    /// <summary>A fade that runs is given up without its call.</summary>
    public void FadeTo(float cover, float seconds, Action? done = null)
    {
        (_from, _to, _seconds, _time, _done) = (Cover, cover, seconds, 0, done);
        IsFading = true;
        TakesPointer = true;
    }

    /// <summary>Covers, calls while nothing is seen, waits, and uncovers.</summary>
    public void Blink(
        float coverSeconds,
        float waitSeconds,
        float uncoverSeconds,
        Action? covered,
        Action? done = null
    ) =>
        FadeTo(
            1,
            coverSeconds,
            () =>
            {
                covered?.Invoke();
                FadeTo(1, waitSeconds, () => FadeTo(0, uncoverSeconds, done));
            }
        );

    protected override void OnFrame()
    {
        if (!IsFading)
            return;
        _time += Time.RealDelta;
        var share = _seconds > 0 ? MathF.Min(1, _time / _seconds) : 1;
        Cover = _from + (_to - _from) * share;
        if (share < 1)
            return;
        IsFading = false;
        TakesPointer = Cover > 0;
        _done?.Invoke();
    }

    protected internal override void Draw(CanvasPainter painter, in CanvasPose pose)
    {
        if (Cover <= 0)
            return;
        var color = pose.Pack(Color.WithAlpha(Color.A * Cover));
        painter.Batch.Quad(null, pose.Matrix, Bounds, painter.WhiteUv, color, color);
    }
}

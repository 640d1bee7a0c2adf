namespace Torvik.Ui;

/// <summary>Moves and colours the letters of a title in a wave.</summary>
public sealed class LoadingTitle : Component
{
    private float _time;

    public required Label TitleText { get; init; }

    /// <summary>The part of the wave that the whole title shows at once.</summary>
    public float Duration { get; set; } = 1;

    /// <summary>A letter's colour in the course of a wave.</summary>
    public required Gradient TextGradient { get; init; }

    /// <summary>The offset of a letter in canvas units.</summary>
    public required Curve XOffset { get; init; }
    public required Curve YOffset { get; init; }

    protected override void OnCreate() => TitleText.Effect = Move;

    protected override void OnEnable() => _time = 0;

    protected override void OnFrame() => _time += Time.Delta;

    private void Move(int index, int count, ref GlyphPose pose)
    {
        var phase = (_time + Duration * index / count) % 1;
        pose.Offset = new Vector2(XOffset.At(phase), YOffset.At(phase));
        pose.Color = TextGradient.At(phase);
    }
}

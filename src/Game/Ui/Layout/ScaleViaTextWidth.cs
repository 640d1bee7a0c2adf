/*
 * Eases the rect's width each late frame towards the label's preferred width plus OffsetX;
 * enabling it jumps straight there.
 */
namespace Torvik.Ui;

/// <summary>Grows and shrinks with a text, softly: the ground of a number that counts.</summary>
public sealed class ScaleViaTextWidth : Component
{
    private const float SmoothSeconds = .25f;
    private const float NearEnough = .1f;

    private float _velocity;

    public required Label Label { get; init; }

    /// <summary>Canvas units more than the text.</summary>
    public float OffsetX { get; init; }
    public float MinX { get; init; } = 1;
    public float MaxX { get; init; } = 500;

    /// <summary>
    /// MinX must not exceed MaxX, or Math.Clamp throws. With the default limits, a text of 480 and
    /// an OffsetX of 40 give 500, not 520.
    /// </summary>
    private float Goal => Math.Clamp(Label.PreferredSize.X + OffsetX, MinX, MaxX);

    protected override void OnEnable()
    {
        base.OnEnable();
        _velocity = 0;
        Resize(Goal);
    }

    protected override void OnLateFrame()
    {
        base.OnLateFrame();
        var (width, goal) = (Rect.SizeDelta.X, Goal);
        if (width == goal)
            return;

        width = Numbers.Follow(width, goal, ref _velocity, SmoothSeconds, Time.RealDelta);
        // Landing exactly on the goal lets the equality test above end the work.
        Resize(MathF.Abs(width - goal) < NearEnough ? goal : width);
    }

    private void Resize(float width) => Rect.SizeDelta = Rect.SizeDelta with { X = width };
}

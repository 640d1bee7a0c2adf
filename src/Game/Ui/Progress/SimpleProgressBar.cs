namespace Torvik.Ui;

/// <summary>
/// A bar of two images that are filled: the upper one moves slowly, the target behind it jumps to the value.
/// </summary>
public class SimpleProgressBar : Component, IProgressBar
{
    private Tween _tween;

    public required Image FillImage { get; init; }
    public required Image FillTargetImage { get; init; }

    /// <param name="value">The value; 1 is a full bar.</param>
    /// <param name="animation">How it gets there.</param>
    /// <param name="animationSpeed">
    /// With <see cref="IProgressBar.Animation.Repeat"/> the seconds for a whole bar, otherwise bars in a second.
    /// </param>
    public virtual void SetFill(float value, IProgressBar.Animation animation, float animationSpeed)
    {
        FillTargetImage.Amount = value;
        if (animation == IProgressBar.Animation.None)
        {
            FillImage.Amount = value;
            return;
        }

        var from = Math.Clamp(FillImage.Amount, 0, 1);
        var way = MathF.Abs(from - value);
        _tween.Kill();
        _tween =
            animation == IProgressBar.Animation.Repeat
                ? Tween.Value(from, value, way * animationSpeed, one => FillImage.Amount = one % 1).EndWith(this)
                : FillImage.FillTo(value, animationSpeed > 0 ? way / animationSpeed : 0);
    }
}

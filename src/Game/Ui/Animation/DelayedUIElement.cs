namespace Torvik.Ui;

/// <summary>
/// Shows its object a moment after the screen, and can't be used before, so that players press nothing that they have
/// not seen yet.
/// </summary>
public sealed class DelayedUIElement : Component
{
    private const float FadeSeconds = 0.25f;

    private float _time;

    public required CanvasGroup Group { get; init; }

    /// <summary>Seconds until it appears.</summary>
    public required FloatRemoteValue Delay { get; init; }

    /// <summary>
    /// Whether it appears late. It is asked each time the screen opens; if not, the object is there at once.
    /// </summary>
    public required Func<bool> IsLate { get; init; }

    protected override void OnEnable()
    {
        _time = IsLate() ? 0 : float.PositiveInfinity;
        Show();
    }

    protected override void OnFrame()
    {
        if (Group.IsInteractable)
            return;
        _time += Time.RealDelta;
        Show();
    }

    private void Show()
    {
        Group.Alpha = Math.Clamp((_time - Delay.Value) / FadeSeconds, 0, 1);
        Group.IsInteractable = Group.Alpha >= 1;
    }
}

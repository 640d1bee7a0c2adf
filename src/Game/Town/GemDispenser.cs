namespace Torvik.Town;

/// <summary>A glass in which gems rise.</summary>
public sealed class GemDispenser : Component
{
    private const float FillSeconds = .3f;
    private const float Empty = .02f;

    private Tween _filling;

    /// <summary>All gems that fit in; it grows up from its origin.</summary>
    public required Transform Gems { get; init; }

    /// <summary>0 to 1.</summary>
    [Runtime]
    public float CurrentPercent { get; private set; }

    public void FillRaw(float percent)
    {
        CurrentPercent = Math.Clamp(percent, 0, 1);
        Gems.GameObject.Active = CurrentPercent > Empty;
        Gems.LocalScale = new(1, MathF.Max(Empty, CurrentPercent), 1);
    }

    /// <summary>The same, before the player's eyes.</summary>
    public void Fill(float percent)
    {
        _filling.Kill();
        _filling = Tween.Value(CurrentPercent, percent, FillSeconds, FillRaw).EndWith(GameObject);
    }
}

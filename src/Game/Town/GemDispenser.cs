namespace Torvik.Town;

/// <summary>A glass that fills with gems.</summary>
public sealed class GemDispenser : Component
{
    private const float FillSeconds = .3f;
    private const float Empty = .02f;

    private Tween _filling;

    /// <summary>The gems of a full glass; they grow upwards from their origin.</summary>
    public required Transform Gems { get; init; }

    /// <summary>How full the glass is, from 0 to 1.</summary>
    [Runtime]
    public float CurrentPercent { get; private set; }

    public void FillRaw(float percent)
    {
        CurrentPercent = Math.Clamp(percent, 0, 1);
        Gems.GameObject.Active = CurrentPercent > Empty;
        Gems.LocalScale = new(1, MathF.Max(Empty, CurrentPercent), 1);
    }

    /// <summary>Fills it while the player watches.</summary>
    public void Fill(float percent)
    {
        _filling.Kill();
        _filling = Tween.Value(CurrentPercent, percent, FillSeconds, FillRaw).EndWith(GameObject);
    }
}

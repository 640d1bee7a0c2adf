namespace Torvik.Combat;

/// <summary>The place on the screen where the bars of bosses hang.</summary>
public sealed class GlobalHealthBarView : MonoSingleton<GlobalHealthBarView>
{
    public bool IsAnyShown => Foot is not null;

    /// <summary>Where the lowest of them ends, in pixels from the top of the screen; null while none is shown.</summary>
    public float? Foot => Feet.Max();

    /// <summary>Where the uppermost ends: it stays there, however many come and go below.</summary>
    public float? FirstFoot => Feet.Min();

    private IEnumerable<float?> Feet =>
        GameObject
            .Where(static bar => bar.IsActive)
            .Select(static bar => (float?)bar.Rect.ToScreen(new(0, -bar.Rect.Pivot.Y * bar.Rect.Height)).Y);
}

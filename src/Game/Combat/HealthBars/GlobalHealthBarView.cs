namespace Torvik.Combat;

/// <summary>The place on the screen where the bars of bosses hang.</summary>
public sealed class GlobalHealthBarView : MonoSingleton<GlobalHealthBarView>
{
    public bool IsAnyShown => Foot is not null;

    /// <summary>Where the lowest of them ends, in pixels from the top of the screen; null while none is shown.</summary>
    public float? Foot
    {
        get
        {
            float? foot = null;
            foreach (var bar in GameObject)
                if (bar.IsActive)
                    foot = MathF.Max(foot ?? 0, bar.Rect.ToScreen(new(0, -bar.Rect.Pivot.Y * bar.Rect.Height)).Y);
            return foot;
        }
    }
}

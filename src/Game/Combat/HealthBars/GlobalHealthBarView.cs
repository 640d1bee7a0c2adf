namespace Torvik.Combat;

/// <summary>The place on the screen where the bars of bosses hang.</summary>
public sealed class GlobalHealthBarView : MonoSingleton<GlobalHealthBarView>
{
    public bool IsAnyShown => Foot is not null;

    /// <summary>Where the lowest bar ends, in pixels from the top of the screen; null while none is shown.</summary>
    public float? Foot => FindFoot(MathF.Max);

    /// <summary>Where the uppermost bar ends. It stays there, however many come and go below.</summary>
    public float? FirstFoot => FindFoot(MathF.Min);

    // This is a plain loop, because the camera asks in each frame of a fight.
    private float? FindFoot(Func<float, float, float> choose)
    {
        float? foot = null;
        foreach (var bar in GameObject)
        {
            if (!bar.IsActive)
                continue;
            var own = bar.Rect.ToScreen(new(0, -bar.Rect.Pivot.Y * bar.Rect.Height)).Y;
            foot = foot is { } other ? choose(other, own) : own;
        }
        return foot;
    }
}

using Torvik.Ui;

namespace Torvik.Multiplayer;

/// <summary>A bar over a place that shows how much of it is taken over.</summary>
public sealed class TakeOverProgressWorldSpace : WorldSpaceUIElement
{
    private const float BarsPerSecond = .5f;

    public required SimpleProgressBar ProgressBar { get; init; }

    /// <param name="progress">From 0 to 1; the bar is seen above 0.</param>
    public void SetProgress(float progress)
    {
        ProgressBar.SetFill(progress, IProgressBar.Animation.Clamped, BarsPerSecond);
        Toggle(progress > 0);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        SetProgress(0);
    }
}

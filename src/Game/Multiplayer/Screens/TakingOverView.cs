using Torvik.Ui;

namespace Torvik.Multiplayer;

/// <summary>Shows how far the player is with taking over the place where he stands.</summary>
public sealed class TakingOverView : Component
{
    private const float BarsPerSecond = .5f;

    private float _progress = -1;

    public required SimpleProgressBar ProgressBar { get; init; }
    public required UiAnimScalable Anim { get; init; }

    /// <param name="progress">From 0 to 1; it is seen above 0.</param>
    public void SetProgress(float progress)
    {
        if (progress == _progress)
            return;
        _progress = progress;
        ProgressBar.SetFill(progress, IProgressBar.Animation.Clamped, BarsPerSecond);
        if (progress > 0 != Anim.IsShown)
            Toggle(progress > 0);
    }

    private void Toggle(bool isShown)
    {
        if (isShown)
            Anim.Show();
        else
            Anim.Hide();
    }
}

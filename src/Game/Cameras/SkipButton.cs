using Torvik.Ui;

namespace Torvik.Cameras;

/// <summary>
/// Skips a part of the timeline that has the camera: up to where it waits for the player, or to its end. Everything
/// that would have happened still does.
/// </summary>
public sealed class SkipButton : Component
{
    /// <summary>The button, shown while there is something to skip.</summary>
    public required UiAnimScalable Anim { get; init; }

    private static TimelinePlayer? Scene => CameraRig.Main?.Timeline;

    public void Skip()
    {
        if (Scene is { IsSkipping: false } scene && !scene.Skip())
            scene.RunTo(scene.Length);
    }

    protected override void OnFrame()
    {
        var canSkip = Scene is { IsSkipping: false };
        if (canSkip == Anim.IsShown)
            return;

        if (canSkip)
            Anim.Show();
        else
            Anim.Hide();
    }
}

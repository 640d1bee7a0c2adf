using Torvik.Ui;

namespace Torvik.Cameras;

/// <summary>
/// Runs on whatever timeline holds the camera: to where it waits for the player, or to its end. All that it would have
/// done happens on the way.
/// </summary>
public sealed class SkipButton : Component
{
    /// <summary>Shown while there is something to skip.</summary>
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

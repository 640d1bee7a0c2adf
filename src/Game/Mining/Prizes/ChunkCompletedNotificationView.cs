using Torvik.Ui;

namespace Torvik.Mining;

/// <summary>The notice itself; it stands on a canvas once.</summary>
public sealed class ChunkCompletedNotificationView : UIPanelSingleton
{
    /// <summary>How many chunks of the cave are cleared, of how many.</summary>
    public Label? Count { get; init; }

    public void ShowCount(int cleared, int all)
    {
        if (Count.Exists())
            Count.Text = $"{cleared} / {all}";
    }
}

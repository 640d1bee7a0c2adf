using Torvik.Ui;

namespace Torvik.Mining;

/// <summary>The notice. There is one of it, on a canvas.</summary>
public sealed class ChunkCompletedNotificationView : UIPanelSingleton
{
    /// <summary>Shows how many of the cave's chunks are cleared.</summary>
    public Label? Count { get; init; }

    public void ShowCount(int cleared, int all)
    {
        if (Count.Exists())
            Count.Text = $"{cleared} / {all}";
    }
}

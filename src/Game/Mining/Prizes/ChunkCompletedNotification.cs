using Torvik.Ui;

namespace Torvik.Mining;

/// <summary>Tells the player with a short notice that a chunk is cleared, and starts the celebration.</summary>
public sealed class ChunkCompletedNotification : Component
{
    private const float NoticeSeconds = 2.5f;

    private RocksChunkBase _chunk = null!;

    protected override void OnCreate() => _chunk = Need<RocksChunkBase>();

    protected override void OnEnable() => _chunk.OnCompleted.Add(OnChunkCompleted);

    protected override void OnDisable() => _chunk.OnCompleted.Remove(OnChunkCompleted);

    private void OnChunkCompleted()
    {
        ChunkFeast.Instance?.Celebrate(_chunk.GetCenter(), _chunk.RockSettings.Color);
        if (UIPanelSingleton.Instance is not { } panel)
            return;

        if (panel is ChunkCompletedNotificationView view && GetInParents<RocksChunksRoot>() is { } root)
            view.ShowCount(root.RocksChunks.Count(static chunk => chunk.IsCompleted), root.RocksChunks.Length);
        panel.Show();
        // The player may have left the cave by then.
        panel.Later(NoticeSeconds, panel.Hide);
    }
}

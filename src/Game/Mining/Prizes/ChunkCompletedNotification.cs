using Torvik.Ui;

namespace Torvik.Mining;

/// <summary>Tells the player with a short notice that a chunk is cleared.</summary>
public sealed class ChunkCompletedNotification : Component
{
    private const float NoticeSeconds = 2.5f;

    private RocksChunkBase _chunk = null!;

    protected override void OnCreate()
    {
        base.OnCreate();
        _chunk = Need<RocksChunkBase>();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        _chunk.OnCompleted.Add(OnChunkCompleted);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        _chunk.OnCompleted.Remove(OnChunkCompleted);
    }

    private void OnChunkCompleted()
    {
        UIPanelSingleton.Instance?.Show();
        Later(NoticeSeconds, RestoreGameplayState);
    }

    private static void RestoreGameplayState() => UIPanelSingleton.Instance?.Hide();
}

/// <summary>The notice itself; it stands on a canvas once.</summary>
public sealed class ChunkCompletedNotificationView : UIPanelSingleton;

using Torvik.Analytics;

namespace Torvik.Mining;

/// <summary>Reports that a group of rocks has been cleared.</summary>
public sealed class ChunkAnalytics : AnalyticsComponent<RocksChunkBase>
{
    protected override void RegisterEventSending(RocksChunkBase reported) =>
        reported.OnCompleted.Add(() => GameEvents.AreaAction("cleared", "resources", AnalyticsId));
}

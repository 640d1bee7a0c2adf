using Torvik.Hero;
using Torvik.Mining;

namespace Torvik.Minimap;

/// <summary>
/// Puts a group of rocks on the map: it counts as found when the player comes there, and is ticked off when it is
/// cleared and its prize is taken.
/// </summary>
public sealed class RocksChunkMinimapIcon : PlayerDetectorNoEvents
{
    private RocksChunkBase _chunk = null!;
    private ChunkPrize? _prize;

    public required MinimapDiscoverIconMarker Marker { get; init; }

    /// <summary>The icon while the prize of the cleared rocks lies there.</summary>
    public MinimapIcon PrizeWaits { get; set; } = new();

    protected override void OnCreate()
    {
        base.OnCreate();
        _chunk = GetInParents<RocksChunkBase>() ?? throw new InvalidOperationException($"{this} is in no chunk.");
        _prize = _chunk.Get<ChunkPrize>();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        _chunk.OnCompleted.Add(ShowCleared);
        _prize.OrNull()?.Received += Marker.Complete;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        _chunk.OnCompleted.Remove(ShowCleared);
        _prize.OrNull()?.Received -= Marker.Complete;
    }

    protected override void OnStart()
    {
        base.OnStart();
        if (_chunk.IsCompleted)
            ShowCleared();
    }

    protected override void OnPlayerDetected()
    {
        base.OnPlayerDetected();
        if (!_chunk.IsCompleted)
            Marker.Discover();
    }

    private void ShowCleared()
    {
        if (_prize.Exists() && !_prize.IsReceived)
            Marker.Show(PrizeWaits);
        else
            Marker.Complete();
    }
}

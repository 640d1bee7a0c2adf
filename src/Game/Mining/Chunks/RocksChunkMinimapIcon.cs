/*
 * Finds its chunk among its parents and passes on to the marker that the player has come or the
 * chunk is completed, listening to the chunk only while enabled.
 */
using Torvik.Hero;
using Torvik.Minimap;

namespace Torvik.Mining;

/// <summary>Puts a chunk on the map: found when the player comes there, ticked off when it is cleared.</summary>
public sealed class RocksChunkMinimapIcon : PlayerDetectorNoEvents
{
    private RocksChunkBase _chunk = null!;

    public required MinimapDiscoverIconMarker Marker { get; init; }

    protected override void OnCreate()
    {
        base.OnCreate();
        _chunk = GetInParents<RocksChunkBase>() ?? throw new InvalidOperationException($"{this} is in no chunk.");
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        _chunk.OnCompleted.Add(Marker.Complete);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        _chunk.OnCompleted.Remove(Marker.Complete);
    }

    protected override void OnStart()
    {
        base.OnStart();
        // A chunk raises its signal only at the moment of completion, so one whose saved flag is
        // already set has to be asked here.
        if (_chunk.IsCompleted)
            Marker.Complete();
    }

    protected override void OnPlayerDetected()
    {
        base.OnPlayerDetected();
        Marker.Discover();
    }
}

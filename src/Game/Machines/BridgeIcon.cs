using Torvik.Hero;
using Torvik.Minimap;

namespace Torvik.Machines;

/// <summary>Puts a bridge that still has to be paid for on the map, once the player has seen it.</summary>
public sealed class BridgeIcon : PlayerDetectorNoEvents
{
    private Bridge _bridge = null!;

    public required MinimapDiscoverIconMarker Marker { get; init; }

    protected override void OnCreate()
    {
        base.OnCreate();
        _bridge = GetInParents<Bridge>()!;
    }

    protected override void OnStart()
    {
        base.OnStart();
        if (_bridge.IsBuilt)
            Remove();
        else
            _bridge.Built += Remove;
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        _bridge.Built -= Remove;
    }

    protected override void OnPlayerDetected()
    {
        base.OnPlayerDetected();
        Marker.Discover();
    }

    private void Remove() => GameObject.Destroy();
}

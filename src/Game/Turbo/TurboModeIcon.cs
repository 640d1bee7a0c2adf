using Torvik.Hero;
using Torvik.Minimap;

namespace Torvik.Turbo;

/// <summary>
/// Marks a stand on the map once the player has come there: bright if it has a bottle, dark if it has none.
/// </summary>
public sealed class TurboModeIcon : PlayerDetectorNoEvents
{
    private TurboModeSpawner _spawner = null!;

    public required MinimapDiscoverIconMarker Marker { get; init; }

    public MinimapIcon Empty { get; set; } = new();

    protected override void OnCreate()
    {
        base.OnCreate();
        _spawner = GetInParents<TurboModeSpawner>()!;
    }

    protected override void OnStart()
    {
        base.OnStart();
        _spawner.Changed += Redraw;
        Redraw();
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        _spawner.Changed -= Redraw;
    }

    protected override void OnPlayerDetected()
    {
        base.OnPlayerDetected();
        Marker.Discover();
        Redraw();
    }

    private void Redraw()
    {
        if (Marker.IsDiscovered)
            Marker.Show(_spawner.IsSpawned ? Marker.Discovered : Empty);
    }
}

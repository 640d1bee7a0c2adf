using Torvik.Enemies.Zones;

namespace Torvik.StandingStill;

/// <summary>
/// Lets nobody use the <see cref="UiTrigger"/> beside it until the combat zone round it is won: there may be a chest
/// among enemies.
/// </summary>
public sealed class CombatZoneUiTrigger : Component
{
    private UiTrigger _trigger = null!;
    private Collider _place = null!;
    private CombatZone? _zone;

    /// <summary>The outline on the floor that shows that the player can use the place.</summary>
    public GameObject? OutlineFloor { get; init; }

    protected override void OnCreate()
    {
        _trigger = Need<UiTrigger>();
        _place = Need<Collider>();
    }

    protected override void OnStart()
    {
        _zone = CombatZone.At(Transform.Position);
        _zone?.OnCompleted.Add(Refresh);
        _zone?.OnRestored.Add(Refresh);
        Refresh();
    }

    protected override void OnDestroy()
    {
        _zone?.OnCompleted.Remove(Refresh);
        _zone?.OnRestored.Remove(Refresh);
    }

    private void Refresh()
    {
        _place.Enabled = _zone is null or { IsCompleted: true };
        OutlineFloor?.Active = _place.Enabled;
        if (!_place.Enabled)
            _trigger.Forget();
    }
}

/*
 * Switches a camera view on when the combat zone above becomes active, and off again once that
 * zone is won or restored.
 */
using Torvik.Cameras;

namespace Torvik.Enemies.Zones;

/// <summary>Shows the ground of the combat zone above it in a view of its own during a fight.</summary>
public sealed class PlayerDetectorCameraChanger : Component
{
    private CombatZone _combatZone = null!;

    public required ViewAhead CameraToChangeTo { get; init; }

    protected override void OnCreate()
    {
        _combatZone = GetInParents<CombatZone>(inactive: true)!;
        // The view starts switched off, whatever its own setting, until the zone raises
        // `OnActive`.
        DisableThis();
    }

    protected override void OnEnable()
    {
        _combatZone.OnActive.Add(EnableThis);
        _combatZone.OnCompleted.Add(DisableThis);
        _combatZone.OnRestored.Add(DisableThis);
    }

    protected override void OnDisable()
    {
        _combatZone.OnActive.Remove(EnableThis);
        _combatZone.OnCompleted.Remove(DisableThis);
        _combatZone.OnRestored.Remove(DisableThis);
    }

    /// <summary>
    /// Toggles the view, not this component, so the subscriptions to the zone outlast each fight.
    /// </summary>
    private void EnableThis() => CameraToChangeTo.Enabled = true;

    private void DisableThis() => CameraToChangeTo.Enabled = false;
}

/*
 * Keeps a practice fight going by checking the NetworkCombatZone on the same object at each
 * network tick and activating it when it rests.
 */
using Torvik.Enemies.Zones;
using Torvik.Multiplayer;

namespace Torvik.Content.Matches;

/// <summary>Begins the fight beside it anew whenever it is over.</summary>
public sealed class SparringStaff : NetworkBehaviour
{
    private NetworkCombatZone _fight = null!;

    /// <summary>
    /// Setting this only prevents the next start; a fight that is already running goes on.
    /// </summary>
    [Runtime]
    public bool IsOver { get; set; }

    protected override void OnCreate() => _fight = Need<NetworkCombatZone>();

    protected override void NetworkTick()
    {
        // Initial is included so that the first fight begins here as well.
        if (IsSpawned && !IsOver && _fight.CurrentState is (CombatZoneState.Initial or CombatZoneState.Completed))
            _fight.Activate();
    }
}

/*
 * Waits for the local player, then compares its team with the wanted one, at once if it has a team
 * and again on team changes.
 */
using Torvik.Combat;
using Torvik.Hero;

namespace Torvik.Multiplayer;

/// <summary>Switches its object off for good when this device's player is in another team.</summary>
public sealed class DisableIfNotLocalPlayerTeam : Component
{
    public required int Team { get; set; }

    protected override void OnCreate() => PlayerFacade.OnInitialized(Follow);

    protected override void OnDestroy()
    {
        PlayerFacade.Forget(Follow);
        // Removing a handler that was never added does nothing, so this also works if Follow never
        // ran.
        TeamManager.Instance.OnPlayerTeamChanged -= Compare;
    }

    private void Follow()
    {
        var player = PlayerFacade.Instance!;
        TeamManager.Instance.OnPlayerTeamChanged += Compare;
        // Without a team there is nothing to compare yet; the handler added above covers a later
        // choice.
        if (TeamManager.Instance.IsPlayerOnAnyTeam(player))
            Compare(player, TeamManager.Instance.LocalPlayerTeam);
    }

    private void Compare(PlayerFacade player, int team)
    {
        if (player == PlayerFacade.Instance && team != Team)
            GameObject.Active = false;
    }
}

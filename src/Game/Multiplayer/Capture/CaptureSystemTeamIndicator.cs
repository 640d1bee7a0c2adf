/*
 * Colours a place's marker by how its team relates to the local player: it keeps the default
 * colour until that player is initialized, then is repainted when the place's team or the player's
 * own team changes.
 */
using Torvik.Combat;
using Torvik.Hero;

namespace Torvik.Multiplayer;

/// <summary>Shows whose a place is: ours, theirs, or nobody's.</summary>
public sealed class CaptureSystemTeamIndicator : Component
{
    private TeamMember _teamMember = null!;

    public required Color AllyColor { get; init; }
    public required Color EnemyColor { get; init; }
    public required Color DefaultColor { get; init; }
    public required Decal Marker { get; init; }

    protected override void OnCreate()
    {
        _teamMember = Need<TeamMember>();
        Marker.Color = DefaultColor;
        PlayerFacade.OnInitialized(OnLocalPlayerInitialized);
    }

    protected override void OnDestroy()
    {
        PlayerFacade.Forget(OnLocalPlayerInitialized);
        // Removing a handler that was never added does nothing, so this also holds if the player
        // never came.
        _teamMember.OnTeamChanged -= OnTeamChanged;
        TeamManager.Instance.OnPlayerTeamChanged -= OnPlayerTeamChanged;
    }

    private void OnLocalPlayerInitialized()
    {
        _teamMember.OnTeamChanged += OnTeamChanged;
        TeamManager.Instance.OnPlayerTeamChanged += OnPlayerTeamChanged;
        // The events tell only of later changes, so the present team is painted here.
        OnTeamChanged(_teamMember.Team);
    }

    /// <summary>
    /// Neutral is tested first, or an unowned place would get the enemy colour, as an owned one
    /// does while there is no local player.
    /// </summary>
    private void OnTeamChanged(int team) =>
        Marker.Color =
            team == TeamManager.NeutralTeam ? DefaultColor
            : PlayerFacade.Instance is { } player && TeamManager.Instance.IsPlayerOnTeam(player, team) ? AllyColor
            : EnemyColor;

    // A player joins a side only after it has arrived.
    private void OnPlayerTeamChanged(PlayerFacade player, int team)
    {
        if (player == PlayerFacade.Instance)
            OnTeamChanged(_teamMember.Team);
    }
}

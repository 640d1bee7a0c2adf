using Torvik.Combat;
using Torvik.Hero;

namespace Torvik.Content.Matches;

/// <summary>Serves the players of one side. The side of a player may become known late.</summary>
public sealed class OpenForSide : Component
{
    public required int Team { get; init; }
    public required GameObject Counter { get; init; }

    protected override void OnCreate() => TeamManager.Instance.OnPlayerTeamChanged += Follow;

    protected override void OnDestroy() => TeamManager.Instance.OnPlayerTeamChanged -= Follow;

    private void Follow(PlayerFacade player, int team)
    {
        if (player == PlayerFacade.Instance)
            Counter.Active = team == Team;
    }
}

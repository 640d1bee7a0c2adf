using Sessions;
using Torvik.Combat;
using Torvik.Hero;

namespace Torvik.Multiplayer;

/// <summary>
/// Shares the players out between two teams: each new player goes to the smaller one, and stays there.
/// </summary>
public sealed partial class SetupPvpNetworkPlayer : NetworkBehaviour, ISetupNetworkPlayer
{
    private GameStateController _course = null!;

    /// <summary>
    /// The team of each player, by his number: 1 for the first team, 2 for the second, 0 for none yet.
    /// </summary>
    [Networked(Length = SessionHall.MostPlayers, OnChanged = nameof(TakeSides))]
    private partial NetworkArray<int> Sides { get; }

    public void Setup(PlayerController playerController, PlayerRef player)
    {
        if (HasStateAuthority)
            Place(player);
        TakeSides();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _course = Need<GameStateController>();
    }

    protected override void NetworkTick()
    {
        // A player may have come while no game decided here.
        foreach (var player in _course.Players.Keys)
            Place(player);
        // The place of a player who has left for good is free again.
        for (var i = 0; i < Sides.Count; i++)
            if (Sides[i] != 0 && !_course.Players.ContainsKey(new((byte)(i + 1))))
                Sides[i] = 0;
    }

    private void Place(PlayerRef player)
    {
        if (Sides[player.Number - 1] == 0)
            Sides[player.Number - 1] = ChooseTeam(player) + 1;
    }

    /// <summary>
    /// Chooses the smaller team. If both are equal, it is the one in whose garden the player appears: in the other
    /// team, a rival would appear beside him.
    /// </summary>
    private int ChooseTeam(PlayerRef player)
    {
        var (first, second) = (Sides.Count(static side => side == 1), Sides.Count(static side => side == 2));
        if (first != second)
            return first < second ? 0 : 1;
        return _course.StartsOf(0).Contains(_course.GetSpawnPosition(player)) ? 0 : 1;
    }

    private void TakeSides()
    {
        var teams = TeamManager.Instance;
        foreach (var (player, controller) in _course.Players)
        {
            var team = Sides[player.Number - 1] - 1;
            if (team < 0 || controller.Get<PlayerFacade>() is not { } digger)
                continue;
            if (teams.IsPlayerOnTeam(digger, team))
                continue;
            teams.SetTeam(digger, team);
            if (!controller.HasInputAuthority)
                continue;
            StandWith(team, player, digger);
            SeeFrom(team);
        }
    }

    /// <summary>Moves a player who has just come to the starting places of his team.</summary>
    private void StandWith(int team, PlayerRef player, PlayerFacade digger)
    {
        Vector3[] starts = [.. _course.StartsOf(team)];
        if (starts.Length == 0 || starts.Contains(_course.GetSpawnPosition(player)))
            return;
        var start = starts[player.Number % starts.Length];
        digger.OverrideSpawnPoint(start);
        if (Vectors.FlatDistance(digger.Transform.Position, _course.GetSpawnPosition(player)) < 1)
            digger.Warp(start);
    }

    /// <summary>
    /// Shows the match from the side of the player's team: that one always looks friendly, and the camera looks at the
    /// others.
    /// </summary>
    private static void SeeFrom(int team)
    {
        if (TeamColorManager.Instance is { } colors)
        {
            colors.OverrideTeamColor(team, colors.AllyColor);
            colors.OverrideTeamColor(1 - team, colors.EnemyColor);
        }
        TeamCameraActivator.Instance?.Activate(team);
    }
}

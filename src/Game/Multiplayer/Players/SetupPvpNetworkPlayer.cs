using Torvik.Combat;
using Torvik.Hero;

namespace Torvik.Multiplayer;

/// <summary>Shares the players out between two teams: whoever comes goes to the smaller one, and stays there.</summary>
public sealed partial class SetupPvpNetworkPlayer : NetworkBehaviour, ISetupNetworkPlayer
{
    private GameStateController _course = null!;

    /// <summary>Where somebody who comes now belongs.</summary>
    public int SmallerTeam => BitOperations.PopCount(SecondTeam) * 2 < BitOperations.PopCount(Placed) ? 1 : 0;

    /// <summary>Those who have a team: a bit for each number of a player.</summary>
    [Networked(OnChanged = nameof(TakeSides))]
    private partial uint Placed { get; set; }

    /// <summary>Those of them who are in team 1.</summary>
    [Networked(OnChanged = nameof(TakeSides))]
    private partial uint SecondTeam { get; set; }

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
        // The place of whoever has left for good is free again.
        uint present = 0;
        foreach (var player in _course.Players.Keys)
        {
            present |= Bit(player);
            // Somebody may have come while nobody decided here.
            Place(player);
        }
        SecondTeam &= present;
        Placed &= present;
    }

    private void Place(PlayerRef player)
    {
        if ((Placed & Bit(player)) != 0)
            return;

        if (SmallerTeam == 1)
            SecondTeam |= Bit(player);
        Placed |= Bit(player);
    }

    private static uint Bit(PlayerRef player) => 1u << (player.Number & 31);

    private void TakeSides()
    {
        var teams = TeamManager.Instance;
        foreach (var (player, controller) in _course.Players)
        {
            if ((Placed & Bit(player)) == 0 || controller.Get<PlayerFacade>() is not { } digger)
                continue;
            var team = (SecondTeam & Bit(player)) == 0 ? 0 : 1;
            if (teams.IsPlayerOnTeam(digger, team))
                continue;
            teams.SetTeam(digger, team);
            if (!controller.HasInputAuthority)
                continue;
            StandWith(team, player, digger);
            SeeFrom(team);
        }
    }

    /// <summary>Whoever has just come stands among his own.</summary>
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

    /// <summary>Whichever team it is: one's own looks friendly, and stands at the lower edge of the picture.</summary>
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

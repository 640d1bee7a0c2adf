using Torvik.Hero;

namespace Torvik.Combat;

/// <summary>Which side each player is on.</summary>
public sealed class TeamManager : Singleton<TeamManager>
{
    /// <summary>Of what belongs to no side.</summary>
    public const int NeutralTeam = -1;

    /// <summary>Of those who have to do with players only: no side's staff minds them.</summary>
    public const int Bystanders = -2;

    // In the order in which they were first given a team.
    private readonly List<(PlayerFacade Player, int Team)> _players = [];

    public event Action<PlayerFacade, int>? OnPlayerTeamChanged;

    /// <summary>0 without a player.</summary>
    public int LocalPlayerTeam => PlayerFacade.Instance is { } player ? GetPlayerTeam(player) : 0;

    /// <summary>The player's own blows and detectors leave that team alone from now on.</summary>
    public void SetTeam(PlayerFacade player, int team)
    {
        TeamSetter.Set(player.GameObject, team);
        ForgetThoseWhoHaveGone();
        var index = _players.FindIndex(entry => entry.Player == player);
        if (index < 0)
            _players.Add((player, team));
        else
            _players[index] = (player, team);
        OnPlayerTeamChanged?.Invoke(player, team);
    }

    /// <returns>0 also for a player without a team.</returns>
    public int GetPlayerTeam(PlayerFacade player) => _players.Find(entry => entry.Player == player).Team;

    public bool IsPlayerOnAnyTeam(PlayerFacade player) => _players.Exists(entry => entry.Player == player);

    public bool IsPlayerOnTeam(PlayerFacade player, int team) => _players.Contains((player, team));

    public bool IsEnemyForLocalPlayer(int team) => team != LocalPlayerTeam;

    public PlayerFacade[] GetPlayersOnTeam(int team)
    {
        ForgetThoseWhoHaveGone();
        return [.. _players.Where(entry => entry.Team == team).Select(entry => entry.Player)];
    }

    /// <summary>With them each match would keep its whole place.</summary>
    private void ForgetThoseWhoHaveGone() => _players.RemoveAll(static entry => !entry.Player.Exists());
}

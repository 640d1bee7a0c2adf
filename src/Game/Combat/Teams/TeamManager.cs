using Torvik.Hero;

namespace Torvik.Combat;

/// <summary>Knows which side each player is on.</summary>
public sealed class TeamManager : Singleton<TeamManager>
{
    /// <summary>The team of objects that belong to no side.</summary>
    public const int NeutralTeam = -1;

    /// <summary>The team of enemies that only care about players: no side's staff fights them.</summary>
    public const int Bystanders = -2;

    // The players, in the order in which they were first given a team.
    private readonly List<(PlayerFacade Player, int Team)> _players = [];

    public event Action<PlayerFacade, int>? OnPlayerTeamChanged;

    /// <summary>The team of this game's player; 0 if there is no player.</summary>
    public int LocalPlayerTeam => PlayerFacade.Instance is { } player ? GetPlayerTeam(player) : 0;

    /// <summary>Puts a player on a team. From now on his blows and detectors ignore that team.</summary>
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

    /// <returns>The player's team; 0 if he has none.</returns>
    public int GetPlayerTeam(PlayerFacade player) => _players.Find(entry => entry.Player == player).Team;

    public bool IsPlayerOnAnyTeam(PlayerFacade player) => _players.Exists(entry => entry.Player == player);

    public bool IsPlayerOnTeam(PlayerFacade player, int team) => _players.Contains((player, team));

    public bool IsEnemyForLocalPlayer(int team) => team != LocalPlayerTeam;

    public PlayerFacade[] GetPlayersOnTeam(int team)
    {
        ForgetThoseWhoHaveGone();
        return [.. _players.Where(entry => entry.Team == team).Select(entry => entry.Player)];
    }

    /// <summary>Forgets players who are gone. With them each match would stay in memory with its whole map.</summary>
    private void ForgetThoseWhoHaveGone() => _players.RemoveAll(static entry => !entry.Player.Exists());
}

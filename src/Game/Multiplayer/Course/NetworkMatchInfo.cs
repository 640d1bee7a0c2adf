namespace Torvik.Multiplayer;

/// <summary>What a match has brought so far, and how long whoever faints has to wait in it.</summary>
public sealed partial class NetworkMatchInfo : NetworkBehaviourSingleton<NetworkMatchInfo>
{
    /// <summary>Seconds.</summary>
    public int InitRespawnTime { get; init; } = 3;
    public int MinRespawnTime { get; init; } = 3;

    /// <summary>For the season.</summary>
    [Networked]
    public partial int Exp { get; private set; }

    /// <summary>Seconds until a player who has fainted is back.</summary>
    public int RespawnTime => Math.Max(MinRespawnTime, InitRespawnTime + AddedRespawnTime);

    /// <summary>The player of this game has won. Told at the end.</summary>
    [Runtime]
    public bool IsWin { get; internal set; }

    /// <summary>The sum of all changes, also of those that the least time swallows.</summary>
    [Networked]
    private partial int AddedRespawnTime { get; set; }

    [Rpc(From.StateAuthority, To.StateAuthority)]
    private void AddExpToReward(int exp) => Exp += exp;

    [Rpc(From.StateAuthority, To.StateAuthority)]
    private void IncreaseRespawnTime(int amount) => AddedRespawnTime += amount;
}

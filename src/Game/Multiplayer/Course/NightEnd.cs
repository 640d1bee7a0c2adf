using Torvik.Combat;
using Torvik.Enemies;

namespace Torvik.Multiplayer;

/// <summary>A night is won when all waves are beaten, and lost when what they came for has fallen.</summary>
public sealed class NightEnd : Component, INetworkMapEndInvoker, INetworkMapBehaviour
{
    public required MatchWaves Waves { get; init; }

    public event Action<EndGameInfo>? End;

    public void OnGameStart() { }

    public void OnGameEnd(NetworkMatchInfo match)
    {
        foreach (var one in Game.Current.Scenes.FindAll<EnemyInMatch>())
            if (one.HasStateAuthority)
                one.Need<Enemy>().ReturnToPool();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (Waves is { IsSpawned: true, IsOver: true })
            End?.Invoke(new(Waves.IsWon ? 0 : TeamManager.NeutralTeam));
    }
}

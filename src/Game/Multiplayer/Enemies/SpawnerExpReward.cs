namespace Torvik.Multiplayer;

/// <summary>Experience for the season when the spawner beside it is beaten.</summary>
public sealed class SpawnerExpReward : Component
{
    private NetworkEnemySpawner _spawner = null!;

    public int Exp { get; set; }

    protected override void OnCreate()
    {
        _spawner = Need<NetworkEnemySpawner>();
        _spawner.Completed += Reward;
    }

    protected override void OnDestroy() => _spawner.Completed -= Reward;

    // All games call this; the one that decides over the match counts it.
    private void Reward() => NetworkMatchInfo.Instance?.RPC_AddExpToReward(Exp);
}

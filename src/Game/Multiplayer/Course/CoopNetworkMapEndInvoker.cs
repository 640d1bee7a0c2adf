using Torvik.Combat;

namespace Torvik.Multiplayer;

/// <summary>
/// Ends a match that all players play together. They win when the boss is beaten, and lose when nothing is left to
/// defend.
/// </summary>
public sealed class CoopNetworkMapEndInvoker : Component, INetworkMapEndInvoker
{
    public event Action<EndGameInfo>? End;

    public void WinGame() => End?.Invoke(new(0));

    public void LoseGame() => End?.Invoke(new(TeamManager.NeutralTeam));

    protected override void OnStart()
    {
        NetworkBossDeadInvoker.BossDied += WinGame;
        NexusManager.Instance?.LastNexusDied += LoseWith;
    }

    protected override void OnDestroy()
    {
        NetworkBossDeadInvoker.BossDied -= WinGame;
        NexusManager.Instance?.LastNexusDied -= LoseWith;
    }

    private void LoseWith(NexusBuilding last) => LoseGame();
}

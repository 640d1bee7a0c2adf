using Torvik.Combat;

namespace Torvik.Multiplayer;

/// <summary>A match against waves is won with the last of them, the boss, and lost with the last nexus.</summary>
public sealed class CoopNetworkMapEndInvoker : Component, INetworkMapEndInvoker
{
    /// <summary>Of all players.</summary>
    private const int Team = 0;

    public event Action<EndGameInfo>? End;

    public void WinGame() => End?.Invoke(new(Team));

    public void LoseGame() => End?.Invoke(new(TeamManager.NeutralTeam));

    protected override void OnFrame()
    {
        base.OnFrame();
        if (NexusManager.Instance is { IsAnyNexusLeft: false })
            LoseGame();
        else if (WavesController.Instance is { IsLastBeaten: true })
            WinGame();
    }
}

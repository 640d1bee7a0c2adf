using Torvik.Combat;

namespace Torvik.Multiplayer;

/// <summary>A night is won when all waves are beaten, and lost when what they came for has fallen.</summary>
public sealed class NightEnd : Component, INetworkMapEndInvoker
{
    public required MatchWaves Waves { get; init; }

    public event Action<EndGameInfo>? End;

    protected override void OnFrame()
    {
        base.OnFrame();
        if (Waves is { IsSpawned: true, IsOver: true })
            End?.Invoke(new(Waves.IsWon ? 0 : TeamManager.NeutralTeam));
    }
}

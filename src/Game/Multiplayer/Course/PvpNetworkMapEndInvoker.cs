namespace Torvik.Multiplayer;

/// <summary>Ends a match of players against each other: the side with the last nexus has won.</summary>
public sealed class PvpNetworkMapEndInvoker : Component, INetworkMapEndInvoker
{
    public event Action<EndGameInfo>? End;

    protected override void OnStart() => NexusManager.Instance?.LastNexusAlive += Decide;

    protected override void OnDestroy() => NexusManager.Instance?.LastNexusAlive -= Decide;

    private void Decide(NexusBuilding last) => End?.Invoke(new(last.TeamMember.Team));
}

namespace Torvik.Multiplayer;

/// <summary>A match against each other is over when one nexus is left. Whose it is has won.</summary>
public sealed class PvpNetworkMapEndInvoker : Component, INetworkMapEndInvoker
{
    public event Action<EndGameInfo>? End;

    protected override void OnStart()
    {
        base.OnStart();
        NexusManager.Instance!.LastNexusAlive += Tell;
    }

    protected override void OnDestroy()
    {
        NexusManager.Instance?.LastNexusAlive -= Tell;
        base.OnDestroy();
    }

    private void Tell(NexusBuilding last) => End?.Invoke(new(last.TeamMember.Team));
}

namespace Torvik.Multiplayer;

/// <summary>
/// What a kind of match does at its start and end. It is on the object of the <see cref="NetworkMapGameFlow"/>.
/// </summary>
public interface INetworkMapBehaviour
{
    void OnGameStart();

    void OnGameEnd(NetworkMatchInfo match);
}

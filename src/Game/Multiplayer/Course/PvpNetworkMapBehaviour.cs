namespace Torvik.Multiplayer;

/// <summary>A match against each other: whoever guards something there is on duty from its start.</summary>
public sealed class PvpNetworkMapBehaviour : Component, INetworkMapBehaviour
{
    public void OnGameStart() => NetworkCombatController.Instance?.StartCombatZones();

    public void OnGameEnd(NetworkMatchInfo match) { }
}

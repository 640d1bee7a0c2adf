namespace Torvik.Multiplayer;

/// <summary>A match against each other: guards are on duty from its start, and nobody fights on after its end.</summary>
public sealed class PvpNetworkMapBehaviour : Component, INetworkMapBehaviour
{
    public void OnGameStart() => NetworkCombatController.Instance?.StartCombatZones();

    /// <summary>One side has won, so they fall in every game.</summary>
    public void OnGameEnd(NetworkMatchInfo match) =>
        NetworkCombatController.Instance?.StopCombatZones(canComplete: true);
}

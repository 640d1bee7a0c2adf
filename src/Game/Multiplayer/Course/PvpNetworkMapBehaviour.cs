namespace Torvik.Multiplayer;

/// <summary>
/// A match of players against each other: guards are on duty from its start, and nobody fights on after its end.
/// </summary>
public sealed class PvpNetworkMapBehaviour : Component, INetworkMapBehaviour
{
    public void OnGameStart() => NetworkCombatController.Instance?.StartCombatZones();

    /// <summary>Lets all guards fall in every game, since one side has won.</summary>
    public void OnGameEnd(NetworkMatchInfo match) =>
        NetworkCombatController.Instance?.StopCombatZones(canComplete: true);
}

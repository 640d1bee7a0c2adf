namespace Torvik.Multiplayer;

/// <summary>A match against waves: they begin with the match, and enemies that are left at its end go.</summary>
public sealed class CoopNetworkMapBehaviour : Component, INetworkMapBehaviour
{
    public void OnGameStart()
    {
        NetworkCombatController.Instance?.StartCombatZones();
        NetworkBossIntroController.Instance?.InvokeBossIntro(WavesController.Instance?.Elapsed ?? 0);
    }

    public void OnGameEnd(NetworkMatchInfo match)
    {
        NetworkCombatController.Instance?.StopCombatZones(match.IsWin);
        NetworkBossIntroController.Instance?.StopBGMusic();
        NetworkBossIntroController.Instance?.Stop();
    }
}

/*
 * Gives testers buttons that end a match, strike a nexus or the player, and load waves, plus a
 * line of network figures. Win and Close act directly when this game leads the match or no match
 * is running. Otherwise they send an RPC, which Decide or SendHome carries out on the game with
 * authority. Lose, Faint and the wave tools start from objects found in this game.
 */
using Orlith.TesterGUI;
using Torvik.Combat;
using Torvik.Hero;
using Velmora.DevMode;

namespace Torvik.Multiplayer;

/// <summary>The tools for matches in the debug window.</summary>
public static partial class MatchCheats
{
    private const float Kilobyte = 1000;

    [DebugWindowProperty("Win match")]
    public static void Win()
    {
        // The team is read before the RPC goes out, so the sender's side wins. Read inside Decide,
        // it would be the side of the game that receives the call.
        var winner = TeamManager.Instance.LocalPlayerTeam;
        if (NetworkRunner.Current is { IsMaster: false } match)
            RPC_Decide(match, winner);
        else
            NetworkMapGameFlow.Instance?.EndGame(new(winner));
    }

    [DebugWindowProperty("Lose match")]
    public static void Lose()
    {
        // Declares no winner itself: it strikes each nexus of the local team for 1,000,000, a
        // thousand times the default MaxHealth in NexusConfig.
        foreach (var nexus in NexusManager.Instance?.Nexuses ?? [])
            if (nexus.TeamMember.Team == TeamManager.Instance.LocalPlayerTeam)
                nexus.Need<LegacyHealth>().OnHit(new() { Amount = 1_000_000 });
    }

    /// <summary>Sends all players home after a short countdown.</summary>
    [DebugWindowProperty("Close match")]
    public static void Close()
    {
        if (NetworkRunner.Current is { IsMaster: false } match)
            RPC_SendHome(match);
        else
            GameStateController.Current?.EndGame();
    }

    [DebugWindowProperty("Copy Config JSON")]
    public static void CopyWaves() => Waves?.CopyConfigToCopyBuffer();

    /// <summary>Begins with the first wave of the text that was copied to the clipboard.</summary>
    [DebugWindowProperty("Create Config from JSON")]
    public static void PasteWaves()
    {
        // A missing factory gives null and a failed creation false. Both stop here, so the waves
        // begin only after a config was created.
        if (Waves?.CreateFromCopyBuffer() != true)
            return;
        WavesController.Instance?.Begin();
        Game.Current.Scenes.Find<CoopNetworkMapBehaviour>()?.OnGameStart();
    }

    [DebugWindowProperty("Faint")]
    public static void Faint() => PlayerFacade.Instance?.KillPlayer();

    private static CooperationWaveFactory? Waves => Game.Current.Scenes.Find<CooperationWaveFactory>();

    /// <summary>Obeys the testers' tools of another game, but only if those of this game are open, too.</summary>
    [Rpc(From.All, To.StateAuthority)]
    private static void Decide(NetworkRunner match, int winner)
    {
        if (TesterAccess.IsOpen)
            NetworkMapGameFlow.Instance?.EndGame(new(winner));
    }

    /// <inheritdoc cref="Decide"/>
    [Rpc(From.All, To.StateAuthority)]
    private static void SendHome(NetworkRunner match)
    {
        if (TesterAccess.IsOpen)
            GameStateController.Current?.EndGame();
    }

    [DebugWindowInfo("Match")]
    public static string Figures()
    {
        if (NetworkRunner.Current is not { } match)
            return "none";
        var session = match.Session;
        // A RoundTrip of 0.05 reads as 50 ms, and 2,500,000 bytes as 2500 kB.
        return $"{match.LocalPlayer} of {match.ActivePlayers.Count}, {match.Master} leads, {session.Records.Count} things, "
            + $"{session.RoundTrip * 1000:0} ms, {session.LostPackets} packets lost, "
            + $"{session.BytesReceived / Kilobyte:0} kB in, {session.BytesSent / Kilobyte:0} kB out";
    }
}

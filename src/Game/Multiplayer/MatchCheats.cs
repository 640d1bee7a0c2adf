using Torvik.Combat;
using Torvik.DevTools;
using Torvik.Hero;

namespace Torvik.Multiplayer;

/// <summary>What the debug window knows of matches.</summary>
public static class MatchCheats
{
    private const float Kilobyte = 1000;

    /// <summary>Only whoever leads the match can decide it.</summary>
    [DebugWindowProperty("Win match")]
    public static void Win() => NetworkMapGameFlow.Instance?.EndGame(new(TeamManager.Instance.LocalPlayerTeam));

    [DebugWindowProperty("Lose match")]
    public static void Lose()
    {
        foreach (var nexus in NexusManager.Instance?.Nexuses ?? [])
            if (nexus.TeamMember.Team == TeamManager.Instance.LocalPlayerTeam)
                nexus.Need<LegacyHealth>().OnHit(new() { Amount = 1_000_000 });
    }

    [DebugWindowProperty("Faint")]
    public static void Faint() => PlayerFacade.Instance?.Health.Kill();

    [DebugWindowInfo("Match")]
    public static string Figures()
    {
        if (NetworkRunner.Current is not { } match)
            return "none";
        var session = match.Session;
        return $"{match.LocalPlayer} of {match.ActivePlayers.Count}, {match.Master} leads, {session.Records.Count} things, "
            + $"{session.RoundTrip * 1000:0} ms, {session.LostPackets} packets lost, "
            + $"{session.BytesReceived / Kilobyte:0} kB in, {session.BytesSent / Kilobyte:0} kB out";
    }
}

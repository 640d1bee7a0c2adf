using Torvik.DevTools;

namespace Torvik.Multiplayer;

/// <summary>What the debug window knows of matches.</summary>
public static class MatchCheats
{
    private const float Kilobyte = 1000;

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

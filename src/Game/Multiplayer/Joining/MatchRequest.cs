using System.Reflection;
using Sessions;
using Torvik.Analytics;

namespace Torvik.Multiplayer;

/// <summary>What a game asks a server for, and which players it can't meet there.</summary>
internal static class MatchRequest
{
    private const string VersionKey = "version";
    private const string LevelKey = "level";

    /// <summary>The version of the game: different versions would misunderstand each other.</summary>
    private static string Version =>
        SourcePrint.Text + PrintOf(Registry.Template(MultiplayerMapLoader.Key).Method.Module);

    /// <param name="isMatchmaking">True to meet any player who has opened the same floors.</param>
    public static SessionRequest Of(MultiplayerGameConfig mode, PlayerFace player, string lobby, bool isMatchmaking)
    {
        var version = Version;
        var properties = new Dictionary<string, object> { ["type"] = mode.GameName, [VersionKey] = version };
        if (isMatchmaking)
            properties[LevelKey] = Player.Level;
        return new()
        {
            Lobby = $"{lobby}, {version}",
            IsMatchmaking = isMatchmaking,
            MostPlayers = mode.RequiredPlayers,
            Card = MatchCard.Write(player),
            Properties = properties,
        };
    }

    /// <returns>What keeps a waiting player from this one; null if no player is kept apart.</returns>
    public static MatchNews? FindBarrier(IReadOnlyDictionary<string, object> wanted, IEnumerable<SessionEntry> sessions)
    {
        // Players who meet again wait only for each other, and name no floor.
        var others = sessions.Where(static one => one.IsOpen && one.Properties.ContainsKey(LevelKey)).ToList();
        if (others.Exists(one => !Equals(one.Properties.GetValueOrDefault(VersionKey), wanted[VersionKey])))
            return MatchNews.OtherVersion;
        return others.Exists(one => !SessionProperties.Match(wanted, one.Properties)) ? MatchNews.OtherFloors : null;
    }

    private static object? PrintOf(Module content) =>
        content.GetType(nameof(SourcePrint))!.GetProperty(nameof(SourcePrint.Text))!.GetValue(null);
}

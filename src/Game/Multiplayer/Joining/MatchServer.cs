using System.Globalization;
using System.Net;
using System.Net.Sockets;
using Sessions;

namespace Torvik.Multiplayer;

/// <summary>The server where games meet.</summary>
public static class MatchServer
{
    private const string MissedKey = "multiplayer_server_missed";

    private static readonly PerGame<StringRemoteValue> Named = new(static () => new("match_server", ""));
    private static readonly PerGame<int> OfNetwork = new(static () => SessionServer.UsualPort);

    /// <summary>
    /// The address of the server, as in "matches.example.org:24313" or "203.0.113.7". If it is empty, any server in
    /// this network will do.
    /// </summary>
    public static string Address
    {
        get => Named.Value.Value;
        set => Named.Value.Value = value;
    }

    /// <summary>The port on which a server is looked for if none was named.</summary>
    public static int Port
    {
        get => OfNetwork.Value;
        set => OfNetwork.Value = value;
    }

    /// <summary>
    /// True if the named server has not let this game in when it last looked for others. Then their match is held in
    /// this network. The way back into it leads there, even after a restart, and so does the way to the next match with
    /// the same players.
    /// </summary>
    public static bool IsMissed
    {
        get => Preferences.GetBool(MissedKey);
        set => Preferences.SetBool(MissedKey, value);
    }

    /// <summary>True if matches are held at a named server, and not in this network.</summary>
    public static bool IsNamed => !IsMissed && !string.IsNullOrWhiteSpace(Address);

    /// <summary>Finds the server. It starts one on this machine if none was named and none answers.</summary>
    /// <returns>Null if there is none.</returns>
    public static async Task<IPEndPoint?> Find()
    {
        if (!IsNamed)
            return await ServerSearch.FindOrStart(Port);

        var address = Address.Trim();
        var colon = address.LastIndexOf(':');
        var port = SessionServer.UsualPort;
        if (colon >= 0 && !int.TryParse(address.AsSpan(colon + 1), CultureInfo.InvariantCulture, out port))
            return null;
        try
        {
            var found = await Dns.GetHostAddressesAsync(
                colon < 0 ? address : address[..colon],
                AddressFamily.InterNetwork
            );
            return found is [var first, ..] && port is > 0 and <= IPEndPoint.MaxPort
                ? new IPEndPoint(first, port)
                : null;
        }
        catch (Exception error) when (error is SocketException or ArgumentException)
        {
            GameLog.Current.Warning($"There is no match server at '{address}': {error.Message}");
            return null;
        }
    }
}

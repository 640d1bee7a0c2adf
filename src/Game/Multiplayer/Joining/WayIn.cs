using System.Net;
using Sessions;

namespace Torvik.Multiplayer;

/// <summary>Finds a server and a session there. It can also find the session from which this game was lost.</summary>
/// <param name="follow">Called with each new line to a server, before anything is sent there.</param>
internal sealed class WayIn(Action<NetworkRunner> follow)
{
    /// <summary>Seconds between two attempts to find a match that was there before.</summary>
    private const float SecondsToLookAgain = 1;

    /// <summary>Seconds in which a player who was lost looks for the others before he goes on without them.</summary>
    private const float SecondsToFindOthers = 8;

    /// <summary>Milliseconds for which the others' server may take to answer.</summary>
    private const int PatienceWithOthers = 600;

    private readonly double _begin = Time.RealNow;

    /// <summary>The line to a server; null while there is none.</summary>
    public NetworkRunner? Runner { get; private set; }

    /// <summary>True if the player has gone home.</summary>
    public bool IsGivenUp { get; set; }

    /// <summary>Called before a match is looked for on a new line.</summary>
    public Func<NetworkRunner, SessionRequest, Task>? LookAround { get; set; }

    private double Waited => Time.RealNow - _begin;

    public async Task<EndReason> Enter(SessionRequest request)
    {
        if (Runner is not { } line)
        {
            var server = await MatchServer.Find();
            if (server is null || IsGivenUp)
                return EndReason.Refused;
            line = Connect(server);
            if (request.IsMatchmaking && LookAround is not null)
                await LookAround(line, request);
            if (IsGivenUp)
                return EndReason.Refused;
        }
        var result = await line.Enter(request);
        if (result == EndReason.Ok)
            ReturnTicket.Keep(line.Session);
        return result;
    }

    /// <summary>Comes back to a session, as the same player if the session still knows him.</summary>
    /// <param name="patience">Seconds for which the session may not answer.</param>
    public async Task<EndReason> Return(SessionRequest request, string sessionName, float patience)
    {
        if (MigrationManager.IsMigrating(sessionName) && !MatchServer.IsNamed && await FindOthers(request, sessionName))
            return EndReason.Ok;
        while (true)
        {
            var result = ReturnTicket.Use(request, sessionName) is { } own
                ? await Enter(MigrationManager.HostMigrationResume(own))
                : EndReason.NotFound;
            if (result == EndReason.NotFound)
                result = await Enter(request with { Name = sessionName });
            // This player's own line may be dead. A player who was lost has a while to come back.
            if (result is not (EndReason.Refused or EndReason.TimedOut) || Waited > patience || IsGivenUp)
                return result;
            await Frames.RealSeconds(SecondsToLookAgain);
        }
    }

    /// <summary>
    /// Looks for the server on which the others still play. If only the line to them was dead, the match goes on there.
    /// Another server, such as one that this game has started in vain, knows nothing of their match: there it would
    /// begin a second time.
    /// </summary>
    private async Task<bool> FindOthers(SessionRequest request, string sessionName)
    {
        while (Waited < SecondsToFindOthers && !IsGivenUp && ReturnTicket.Use(request, sessionName) is { } own)
        {
            if (await ServerSearch.Find(MatchServer.Port, PatienceWithOthers) is { } server && !IsGivenUp)
            {
                Connect(server);
                if (await Enter(own) == EndReason.Ok)
                    return true;
                Runner?.Shutdown();
            }
            await Frames.RealSeconds(SecondsToLookAgain);
        }
        return false;
    }

    private NetworkRunner Connect(IPEndPoint server)
    {
        var line = Runner = NetworkRunner.Connect(server);
        line.Ended += _ => Runner = null;
        follow(line);
        return line;
    }
}

using Sessions;

namespace Torvik.Multiplayer;

/// <summary>
/// Lets a match go on whose server was lost. Each game keeps what it knew of the match. The first to find another
/// server, or to start one, passes that on. The others find everything there, their own characters too.
/// </summary>
internal static class MigrationManager
{
    private static readonly PerGame<(string Session, byte[] Snapshot)> Kept = new(static () => ("", []));

    /// <summary>Keeps the match if the server is gone and the session has told this game anything about it.</summary>
    public static void OnHostMigration(SessionClient lost)
    {
        if (lost.Snapshot.Length > 0)
            Kept.Value = (lost.Name, lost.Snapshot);
    }

    public static bool IsMigrating(string session) => session != "" && Kept.Value.Session == session;

    /// <returns>The same request, with what this game knows of the session that it names.</returns>
    public static SessionRequest HostMigrationResume(SessionRequest request) =>
        IsMigrating(request.Name ?? "") ? request with { Snapshot = Kept.Value.Snapshot } : request;
}

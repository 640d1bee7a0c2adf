namespace Device;

/// <summary>
/// Whether the phone has a network. There is one unless somebody takes it away: a test by <see cref="Web.HasNetwork"/>, a
/// player by a file of the given name.
/// </summary>
public sealed class Reachability(string offFile)
{
    public bool IsReachable => Web.HasNetwork && !File.Exists(offFile);

    /// <summary>Asks a server, and so takes until a later frame.</summary>
    public async Task<bool> CheckAsync()
    {
        await Task.Yield();
        return IsReachable;
    }
}

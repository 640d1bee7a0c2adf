namespace Device;

/// <summary>
/// Whether the phone has a network. It has one unless a test takes it away by <see cref="Web.HasNetwork"/>, or a player
/// by a file of the given name.
/// </summary>
public sealed class Reachability(string offFile)
{
    public bool IsReachable => Web.HasNetwork && !File.Exists(offFile);

    /// <summary>Answers in a later frame, as if a server had been asked.</summary>
    public async Task<bool> CheckAsync()
    {
        await Task.Yield();
        return IsReachable;
    }
}

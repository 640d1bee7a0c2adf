namespace Engine;

/// <summary>The user's desktop, which opens things with the programs chosen for them.</summary>
public interface IShell
{
    /// <param name="target">A web address, a mail address or a folder.</param>
    /// <returns>False if nothing opened.</returns>
    bool Open(string target);
}

/// <summary>For games without a window, where there is no user.</summary>
internal sealed class NoShell : IShell
{
    public bool Open(string target) => false;
}

namespace Device;

/// <summary>
/// Links that lead into the game, such as torvik://shop. A browser starts the program with one. If the game is running
/// already, the second program leaves the link for it and ends.
/// </summary>
public sealed class DeepLinks
{
    private const string FileName = "opened-link";
    private const int Longest = 2000;

    private readonly string _file;
    private double _next;

    internal DeepLinks(string folder)
    {
        _file = Path.Combine(folder, FileName);
        Game.Current.FrameStarted += Look;
    }

    public event Action<Uri>? Opened;

    /// <summary>Raised with the reason.</summary>
    public event Action<string>? Refused;

    /// <summary>The latest link; null before the first.</summary>
    public Uri? Latest { get; private set; }

    private static string Scheme => Application.Product.ToLowerInvariant();

    /// <returns>True if a game is running that gets the link.</returns>
    public static bool HandOver(string link, ApplicationFolders folders)
    {
        if (!folders.IsInUse)
            return false;
        var folder = Path.Combine(folders.Persistent, "phone");
        Directory.CreateDirectory(folder);
        File.WriteAllText(Path.Combine(folder, FileName), link);
        return true;
    }

    /// <returns>A link by which a player can invite others.</returns>
    /// <param name="template">Tells the company for attribution what such links look like.</param>
    public static string Invite(string template) => $"{Scheme}://invite?template={Uri.EscapeDataString(template)}";

    /// <summary>Opens a link. Anybody can write one, so its text isn't logged, and it can only name things.</summary>
    public void Open(string link)
    {
        if (
            link.Length > Longest
            || !Uri.TryCreate(link, UriKind.Absolute, out var address)
            || address.Scheme != Scheme
        )
        {
            const string reason = "The program was opened with something that is no link into the game.";
            GameLog.Current.Warning(reason);
            Refused?.Invoke(reason);
            return;
        }
        Latest = address;
        Opened?.Invoke(address);
    }

    private void Look()
    {
        if (Time.RealNow < _next)
            return;
        _next = Time.RealNow + 1;
        try
        {
            if (!File.Exists(_file))
                return;
            var link = File.ReadAllText(_file);
            File.Delete(_file);
            Open(link);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            GameLog.Current.Warning($"A link can't be read: {error.Message}");
        }
    }
}

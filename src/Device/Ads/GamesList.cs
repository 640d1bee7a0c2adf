namespace Device;

/// <summary>
/// A page over the whole screen with several games. The code that draws it passes on what the player does.
/// </summary>
/// <param name="installed">The creatives of the games that the player has.</param>
public sealed class GamesList(IReadOnlyList<string> games, IReadOnlyCollection<string> installed)
{
    private bool _isClosed;

    /// <summary>Raised with the creative of a game that the player wants to know more about.</summary>
    public event Action<string>? Clicked;

    /// <summary>Raised once, when it leaves the screen.</summary>
    public event Action? Closed;

    /// <summary>The creatives of the games.</summary>
    public IReadOnlyList<string> Games => games;

    public bool IsInstalled(string game) => installed.Contains(game);

    public void Click(string game) => Clicked?.Invoke(game);

    public void Close()
    {
        if (_isClosed)
            return;
        _isClosed = true;
        Closed?.Invoke();
    }
}

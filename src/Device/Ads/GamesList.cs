namespace Device;

/// <summary>A page over the whole screen with several games. Whoever draws it passes on what the player does.</summary>
/// <param name="installed">Those that the player has.</param>
public sealed class GamesList(IReadOnlyList<string> games, IReadOnlyCollection<string> installed)
{
    private bool _isClosed;

    /// <summary>With the creative of a game that the player wants to know more of.</summary>
    public event Action<string>? Clicked;

    /// <summary>Raised once.</summary>
    public event Action? Closed;

    /// <summary>Their creatives.</summary>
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

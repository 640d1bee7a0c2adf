using Torvik.Ui;

namespace Torvik.Multiplayer;

/// <summary>
/// Tells the player what he is waiting for, from the first search to the first second of the match, and for how long.
/// </summary>
internal sealed class WaitingNews
{
    /// <summary>Seconds after which a player is told that he waits for others to load, and can leave.</summary>
    private const float PatienceForPlaces = 3;

    /// <summary>Seconds for which a player can read that another one has left.</summary>
    private const float SecondsToRead = 2.5f;

    /// <summary>Seconds without news from the others, after which the player is told why they stand still.</summary>
    private const double LongSilence = 3;

    private (MatchNews News, int? Seconds) _counted;
    private double _readUntil;
    private bool _isSilent;

    /// <summary>
    /// Why this player never meets another one who waits for the same match; null if there is no such player.
    /// </summary>
    public MatchNews? KeptApartBy { get; set; }

    /// <param name="isBrief">
    /// True for news that would be replaced at once: nothing is counted before the player has had time to read it.
    /// </param>
    public void Tell(MatchNews news, bool isBrief = false)
    {
        (_counted, _readUntil) = (default, isBrief ? Time.RealNow + SecondsToRead : 0);
        ConnectingWindow.Instance?.SetMessage(news);
    }

    /// <param name="seconds">Seconds until the match begins without further players; null if nobody knows.</param>
    public void CountWait(int? seconds) => Count(KeptApartBy ?? MatchNews.Waiting, seconds);

    /// <param name="waited">Seconds since this game was ready.</param>
    public void CountDown(GameStateController course, float waited)
    {
        // The maps of the others take a moment longer to load.
        if (course.State == GameStateController.GameState.Starting || waited >= PatienceForPlaces)
            Count(course.StartsIn is null ? MatchNews.Waiting : MatchNews.Starting, course.StartsIn);
    }

    /// <summary>Tells the player when the line is dead. A player who is alone in a match misses nobody.</summary>
    public void TellOfSilence(NetworkRunner? match)
    {
        var isSilent = match is { ActivePlayers.Count: > 1, Session.Silence: > LongSilence };
        if (isSilent && !_isSilent)
            InfoMessage.Show(MatchNews.LineIsDead.Key());
        _isSilent = isSilent;
    }

    private void Count(MatchNews news, int? seconds)
    {
        if ((news, seconds) == _counted || Time.RealNow < _readUntil)
            return;
        _counted = (news, seconds);
        ConnectingWindow.Instance?.SetMessage(news, seconds);
    }
}

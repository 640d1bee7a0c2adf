using Torvik.Ui;

namespace Torvik.Multiplayer;

/// <summary>Tells the player what he waits for, from the first search to the first second of the match, and how long.</summary>
internal sealed class WaitingNews
{
    /// <summary>Seconds after which a player who waits for others to load is told so, and can leave.</summary>
    private const float PatienceForPlaces = 3;

    /// <summary>Seconds to read that somebody has left.</summary>
    private const float SecondsToRead = 2.5f;

    /// <summary>Seconds for which the others stand still before the player is told why.</summary>
    private const double LongSilence = 3;

    private (MatchNews News, int? Seconds) _counted;
    private double _readUntil;
    private bool _isSilent;

    /// <summary>Why somebody who waits for the same match is never met; null if nobody does.</summary>
    public MatchNews? KeptApartBy { get; set; }

    /// <param name="isBrief">It would be gone at once: nothing is counted before it has been read.</param>
    public void Tell(MatchNews news, bool isBrief = false)
    {
        (_counted, _readUntil) = (default, isBrief ? Time.RealNow + SecondsToRead : 0);
        ConnectingWindow.Instance?.SetMessage(news);
    }

    /// <param name="seconds">Until it begins without further players; null if nobody knows.</param>
    public void CountWait(int? seconds) => Count(KeptApartBy ?? MatchNews.Waiting, seconds);

    /// <param name="waited">Seconds since this game was ready.</param>
    public void CountDown(GameStateController course, float waited)
    {
        // The others' places take a moment longer.
        if (course.State == GameStateController.GameState.Starting || waited >= PatienceForPlaces)
            Count(course.StartsIn is null ? MatchNews.Waiting : MatchNews.Starting, course.StartsIn);
    }

    /// <summary>Whoever is the only player misses nobody.</summary>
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

namespace Torvik.Multiplayer;

/// <summary>What players see until a match begins.</summary>
/// <param name="Match">The text key of the kind of match.</param>
/// <param name="Players">The players who are there, this game's own first.</param>
/// <param name="Seats">The number of players that the match takes.</param>
/// <param name="StartsIn">Whole seconds until the start, as soon as they are known.</param>
public sealed record MatchLobby(
    string Match,
    IReadOnlyList<PlayerFace> Players,
    int Seats,
    bool IsAgainst,
    MatchNews News,
    int? StartsIn = null
)
{
    public bool CanLeave => News is not (MatchNews.Leaving or MatchNews.Starting or >= MatchNews.Left);
}

/// <summary>News of a match: how far it is, or why there is none.</summary>
public enum MatchNews
{
    Searching,
    Waiting,

    /// <summary>The player waits. So do others whom he can't meet, since their game has another version.</summary>
    OtherVersion,

    /// <summary>
    /// The player waits. So do others whom he can't meet, since they have opened more floors, or fewer.
    /// </summary>
    OtherFloors,

    /// <summary>The player waits. The server where others would be is away.</summary>
    ServerIsAway,

    /// <summary>The player waits. The server where others would be is full.</summary>
    ServerIsFull,

    /// <summary>Nobody has come: a stand-in fills the last place.</summary>
    StandInComes,
    Starting,
    Leaving,

    /// <summary>The game that led the match is gone, and another one takes over.</summary>
    ChangesHands,

    /// <summary>The line to the other players is dead, and the game looks for them.</summary>
    LooksAgain,

    /// <summary>Others have taken the last place; the next match is looked for.</summary>
    Full,

    // After each of the following, there is no match any more.
    Left,
    NoServer,
    LineIsDead,
    Failed,
    OtherRules,
    Taken,
    Dismissed,
    NobodyCame,
    IsOver,
}

public static class MatchNewsTexts
{
    /// <summary>The text key of the news.</summary>
    public static string Key(this MatchNews news) =>
        news switch
        {
            MatchNews.Searching => "match_searching",
            MatchNews.Waiting => "match_waiting",
            MatchNews.OtherVersion => "match_other_version",
            MatchNews.OtherFloors => "match_other_floors",
            MatchNews.StandInComes => "match_stand_in",
            MatchNews.Starting => "match_starting",
            MatchNews.Leaving => "match_leaving",
            MatchNews.ChangesHands => "match_changes_hands",
            MatchNews.Full => "match_full",
            MatchNews.Left => "match_left",
            MatchNews.ServerIsAway or MatchNews.NoServer => "match_no_server",
            MatchNews.LooksAgain or MatchNews.LineIsDead => "match_line_is_dead",
            MatchNews.OtherRules => "match_other_rules",
            MatchNews.ServerIsFull or MatchNews.Taken => "match_taken",
            MatchNews.Dismissed => "match_dismissed",
            MatchNews.NobodyCame => "match_nobody_came",
            MatchNews.IsOver => "match_is_over",
            _ => "match_failed",
        };
}

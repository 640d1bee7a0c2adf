namespace Torvik.Multiplayer;

/// <summary>What is seen until a match begins.</summary>
/// <param name="Match">Text key of its kind.</param>
/// <param name="Players">Those who are there, this game's own player first.</param>
/// <param name="Seats">How many it takes.</param>
/// <param name="StartsIn">Whole seconds, as soon as they are known.</param>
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

/// <summary>How it stands with a match, and why there is none.</summary>
public enum MatchNews
{
    Searching,
    Waiting,

    /// <summary>As do others whom the player can't meet: their game has another version.</summary>
    OtherVersion,

    /// <summary>As do others whom the player can't meet: they have come further, or less far.</summary>
    OtherFloors,

    /// <summary>The server where others would be is away.</summary>
    ServerIsAway,

    /// <summary>The server where others would be takes nobody more.</summary>
    ServerIsFull,

    /// <summary>Nobody has come: a place is filled by somebody who is no player.</summary>
    StandInComes,
    Starting,
    Leaving,

    /// <summary>Whoever led it is gone, and another game takes over.</summary>
    ChangesHands,

    /// <summary>The line to those who play it is dead, and they are looked for.</summary>
    LooksAgain,

    /// <summary>Others were quicker; the next one is looked for.</summary>
    Full,

    // From here on there is no match any more.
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
    /// <summary>Text key of what players are told.</summary>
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

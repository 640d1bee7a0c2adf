namespace Sessions;

/// <summary>Why a session has ended for a player, or never begun.</summary>
public enum EndReason : byte
{
    /// <summary>This game has ended it.</summary>
    Ok,
    Error,

    /// <summary>The session is of another mode.</summary>
    IncompatibleConfiguration,

    /// <summary>The server has removed the player.</summary>
    Dismissed,
    Full,

    /// <summary>The session takes no more players.</summary>
    Closed,
    NotFound,
    TimedOut,

    /// <summary>There is no server.</summary>
    Refused,
}

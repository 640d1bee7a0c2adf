namespace Sessions;

/// <summary>Why a session has ended for a player, or never begun.</summary>
public enum EndReason : byte
{
    /// <summary>Somebody here wanted it.</summary>
    Ok,
    Error,

    /// <summary>The session is of another mode.</summary>
    IncompatibleConfiguration,

    /// <summary>The server has put the player out.</summary>
    Dismissed,
    Full,

    /// <summary>It takes nobody any more.</summary>
    Closed,
    NotFound,
    TimedOut,

    /// <summary>There is no server.</summary>
    Refused,
}

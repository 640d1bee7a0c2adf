namespace Engine;

public enum WebOutcome
{
    /// <summary>The server answered, be it with an error.</summary>
    Answered,

    /// <summary>The server was not reached, or the connection broke.</summary>
    NoConnection,

    TimedOut,

    /// <summary>A download could not be written to the disk.</summary>
    NotStored,

    /// <summary>The disk had no room for a download.</summary>
    DiskFull,
}

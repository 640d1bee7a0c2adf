namespace Torvik.Performance;

/// <summary>Frames a second at most.</summary>
public enum FPSLimit
{
    /// <summary>As many as the machine can.</summary>
    NO_LIMIT = -1,

    /// <summary>Every second picture that the screen could show.</summary>
    HALF = 0,
    MAX_30 = 30,
    MAX_60 = 60,
}

namespace Torvik.Performance;

/// <summary>The highest number of frames a second.</summary>
public enum FPSLimit
{
    /// <summary>As many frames as the machine can draw.</summary>
    NO_LIMIT = -1,

    /// <summary>One frame for every second picture that the screen could show.</summary>
    HALF = 0,
    MAX_30 = 30,
    MAX_60 = 60,
}

namespace Torvik.Music;

/// <summary>The more important music is heard.</summary>
public enum BackgroundMusicPriority
{
    /// <summary>Of a place.</summary>
    GenericBackground = 0,

    /// <summary>Of something that happens there, such as a fight.</summary>
    SpecialBackground = 50,
    UI = 1000,
}

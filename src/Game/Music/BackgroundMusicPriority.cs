namespace Torvik.Music;

/// <summary>How important a piece of music is. The more important one is heard.</summary>
public enum BackgroundMusicPriority
{
    /// <summary>The music of a place.</summary>
    GenericBackground = 0,

    /// <summary>The music of something that happens there, such as a fight.</summary>
    SpecialBackground = 50,
    UI = 1000,
}

namespace Engine;

/// <summary>
/// A picture that cameras draw into and the canvas shows. The graphics card's side of it exists only while a window
/// does.
/// </summary>
public sealed class RenderTexture(string name, int width, int height) : ITexture, ISharedData
{
    public string Name => name;
    public int Width => width;
    public int Height => height;

    /// <summary>
    /// True if the picture is finished like the window's, with dark edges and light that spreads. Nothing shines
    /// through it.
    /// </summary>
    public bool IsLikeWindow { get; init; }

    /// <summary>
    /// The graphics card's number of the picture (its lowest row first, colours premultiplied); 0 until it was drawn
    /// once.
    /// </summary>
    public uint Handle { get; internal set; }

    /// <summary>Counts the pictures drawn into it, to tell when it has to be shown again.</summary>
    public int Version { get; internal set; }

    /// <summary>True once it is no longer needed. The renderer then frees its memory.</summary>
    public bool IsReleased { get; private set; }

    public void Release() => IsReleased = true;
}

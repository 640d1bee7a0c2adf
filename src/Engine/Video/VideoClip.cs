using SkiaSharp;

namespace Engine;

/// <summary>
/// A short film that code draws, picture by picture. It never changes, so several players may show it.
/// </summary>
public abstract class VideoClip : ISharedData
{
    public abstract float Seconds { get; }

    /// <summary>The size of the film in its own units. Players draw it as sharp as the screen.</summary>
    public virtual Vector2 Size => new(1280, 720);

    /// <summary>Rows of pixels beyond which it looks no better. Films are soft and move.</summary>
    public virtual int MostRows => 1080;

    /// <summary>The sound, which starts with the first picture.</summary>
    public virtual AudioClipReference? Sound => null;

    /// <summary>Draws the whole picture of a moment. Called in any order and any number of times.</summary>
    public abstract void Draw(SKCanvas canvas, float seconds);
}

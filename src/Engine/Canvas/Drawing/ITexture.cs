namespace Engine;

/// <summary>A picture outside the atlas, such as that of a camera, a film or a download.</summary>
public interface ITexture
{
    int Width { get; }

    int Height { get; }

    /// <summary>Grows with every change of the picture.</summary>
    int Version { get; }
}

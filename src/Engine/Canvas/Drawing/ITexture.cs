namespace Engine;

/// <summary>A picture outside the atlas: of a camera, a film, a download.</summary>
public interface ITexture
{
    int Width { get; }

    int Height { get; }

    /// <summary>Grows with every change of the picture.</summary>
    int Version { get; }
}

namespace Velmora;

/// <summary>How light reaches the picture. The numbers are saved elsewhere, so they stay as they are.</summary>
public enum RenderingPath
{
    /// <summary>Light is worked out at the corners of models: for machines that draw without a graphics card.</summary>
    VertexLit = 0,

    /// <summary>Light is worked out for every pixel.</summary>
    Forward = 1,

    /// <summary>This path is known, but never used.</summary>
    DeferredShading = 3,
}

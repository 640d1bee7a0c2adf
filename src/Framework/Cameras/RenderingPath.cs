namespace Velmora;

/// <summary>How light reaches the picture. The numbers are saved by others.</summary>
public enum RenderingPath
{
    /// <summary>Worked out at the corners of models: for machines that draw without a graphics card.</summary>
    VertexLit = 0,

    /// <summary>Worked out for every pixel.</summary>
    Forward = 1,

    /// <summary>Known, but never used.</summary>
    DeferredShading = 3,
}

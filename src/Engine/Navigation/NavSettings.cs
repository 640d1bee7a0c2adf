namespace Engine;

/// <summary>The agents for whom a surface is built, in world units.</summary>
public sealed record NavSettings : ISharedData
{
    public static readonly NavSettings Default = new();

    /// <summary>Smaller cells follow the ground more closely and take longer to build.</summary>
    public float CellSize { get; init; } = 0.4f;
    public float Radius { get; init; } = 0.65f;
    public float Height { get; init; } = 3;

    /// <summary>The highest step that an agent takes.</summary>
    public float Climb { get; init; } = 0.65f;

    /// <summary>The steepest ground, in degrees.</summary>
    public float Slope { get; init; } = 50;

    /// <summary>How many floors can lie above each other.</summary>
    public int Floors { get; init; } = 3;
}

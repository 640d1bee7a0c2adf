namespace Torvik.Content.Mining;

/// <summary>The layers of what stands and lies in a cave.</summary>
public static class WorldLayers
{
    /// <summary>Level geometry, which also bars the view, shots, and the growth of rocks.</summary>
    public const int Walls = 0;

    public const int Rocks = 6;

    /// <summary>What detectors of the player find.</summary>
    public const int Detectors = 8;

    public const int Ore = 9;

    /// <summary>What the player takes by touching it.</summary>
    public const int Collectables = 10;
    public const int Enemies = 15;
    public const int Ground = 23;
}

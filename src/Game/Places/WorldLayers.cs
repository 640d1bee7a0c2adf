namespace Torvik.Places;

/// <summary>The layers of what stands and lies in the world. The player has one too: <see cref="Hero.PlayerFacade.BodyLayer"/>.</summary>
public static class WorldLayers
{
    /// <summary>Level geometry, which also bars the view, shots, and the growth of rocks.</summary>
    public const int Walls = 0;

    public const int Rocks = 6;

    /// <summary>What meets nothing but players.</summary>
    public const int Detectors = 8;

    public const int Ore = 9;

    /// <summary>What the player takes by touching it.</summary>
    public const int Collectables = 10;
    public const int Enemies = 15;
    public const int Ground = 23;
}

namespace Torvik.Places;

/// <summary>
/// The layers of objects in the world. The player's own layer is <see cref="Hero.PlayerFacade.BodyLayer"/>.
/// </summary>
public static class WorldLayers
{
    /// <summary>Level geometry. It also stops the view, shots, and the growth of rocks.</summary>
    public const int Walls = 0;

    public const int Rocks = 6;

    /// <summary>Volumes that notice only players.</summary>
    public const int Detectors = 8;

    public const int Ore = 9;

    /// <summary>Things that the player takes by touching them.</summary>
    public const int Collectables = 10;
    public const int Enemies = 15;
    public const int Ground = 23;
}

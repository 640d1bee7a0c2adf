namespace Kits;

/// <summary>Models and rigs are written in metres; the world is a little larger, so that people and rocks suit the distances of the rules.</summary>
public static class WorldScale
{
    public const float UnitsPerMetre = 1.64f;
}

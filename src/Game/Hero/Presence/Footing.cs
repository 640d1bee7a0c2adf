namespace Torvik.Hero.Presence;

/// <summary>What feet tread on.</summary>
public enum Footing
{
    Stone,
    Gravel,
    Grass,
    Water,
    Wood,
    Snow,
    Metal,
    Carpet,
    Paper,
}

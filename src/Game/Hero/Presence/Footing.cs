namespace Torvik.Hero.Presence;

/// <summary>The kinds of ground under feet.</summary>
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

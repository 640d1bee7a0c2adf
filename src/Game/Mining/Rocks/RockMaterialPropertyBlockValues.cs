namespace Torvik.Mining;

/// <summary>What sets the ore of one rock apart from the next: drawn when the rock is placed, never saved.</summary>
/// <param name="ColorIntensity">How strongly it glows.</param>
public readonly record struct RockMaterialPropertyBlockValues(Color Color, float ColorIntensity)
{
    public static RockMaterialPropertyBlockValues For(RockSettings settings) =>
        new(settings.GetRandomRockColor(), settings.GetRandomRockColorIntensity());
}

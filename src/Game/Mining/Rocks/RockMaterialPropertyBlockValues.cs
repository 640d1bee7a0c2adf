namespace Torvik.Mining;

/// <summary>
/// The colour and glow of the ore in one rock. They are drawn when the rock is placed, and never saved.
/// </summary>
/// <param name="ColorIntensity">How strongly it glows.</param>
public readonly record struct RockMaterialPropertyBlockValues(Color Color, float ColorIntensity)
{
    public static RockMaterialPropertyBlockValues For(RockSettings settings) =>
        new(settings.GetRandomRockColor(), settings.GetRandomRockColorIntensity());
}

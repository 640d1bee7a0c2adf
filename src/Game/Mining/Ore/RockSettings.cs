using Oskel;
using Torvik.HardMode;

namespace Torvik.Mining;

/// <summary>A kind of ore together with the rocks that it is dug out of.</summary>
public sealed class RockSettings : SellableResource
{
    /// <summary>The health that each level of hard mode adds to every rock.</summary>
    public const int HealthPerLevel = 517;

    /// <summary>True if the pieces shimmer.</summary>
    public bool AnimateColor { get; set; }

    /// <summary>The ring of the ore when the pickaxe strikes the rock.</summary>
    public ISoundAsset? StruckSound { get; set; }

    /// <summary>The health of one rock in normal mode.</summary>
    public int Health { get; set; }

    /// <summary>The looks of the four rocks with this ore, in the order of the rock templates.</summary>
    public IReadOnlyList<RockLook> Rocks { get; set; } = [];

    /// <summary>Colours of the ore; each rock has one of them.</summary>
    public IReadOnlyList<Color> ColorsVariations { get; set; } = [];

    /// <summary>How strongly the ore of a rock glows, at least and at most.</summary>
    public float MinRockColorIntensity { get; set; } = .25f;
    public float MaxRockColorIntensity { get; set; } = .55f;

    public float MinScale { get; set; } = .5f;
    public float MaxScale { get; set; } = .7f;

    public int GetFinalHealth() => Health + HealthPerLevel * HardModeController.Level;

    public Color GetRandomRockColor() => Dice.Pick(ColorsVariations);

    public float GetRandomRockColorIntensity() => Dice.Range(MinRockColorIntensity, MaxRockColorIntensity);

    public float GetRandomRockScale() => Dice.Range(MinScale, MaxScale);
}

/// <summary>One of the rock templates with one kind of ore: the model of the whole rock, then its parts.</summary>
/// <param name="Far">A simple model of the whole rock, for the map.</param>
public sealed record RockLook(Model Whole, Model Far, IReadOnlyList<RockPartLook> Parts);

/// <param name="Full">The part with its ore.</param>
/// <param name="Bare">The part after the ore has leapt out.</param>
public sealed record RockPartLook(Model Full, Model Bare);

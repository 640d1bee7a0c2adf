using Oskel;
using Torvik.HardMode;

namespace Torvik.Mining;

/// <summary>A kind of ore together with the rocks that it is dug out of.</summary>
public sealed class RockSettings : SellableResource
{
    /// <summary>What hard mode adds to every rock with each level.</summary>
    public const int HealthPerLevel = 517;

    /// <summary>The pieces shimmer.</summary>
    public bool AnimateColor { get; set; }

    /// <summary>The ore in the rock rings when the pickaxe strikes.</summary>
    public ISoundAsset? StruckSound { get; set; }

    /// <summary>The health of one rock in normal mode.</summary>
    public int Health { get; set; }

    /// <summary>What the four rocks look like with this ore, in the order of the rock templates.</summary>
    public IReadOnlyList<RockLook> Rocks { get; set; } = [];

    /// <summary>Each rock's ore takes one of them.</summary>
    public IReadOnlyList<Color> ColorsVariations { get; set; } = [];

    /// <summary>How strongly the ore of a rock glows.</summary>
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
/// <param name="Far">The whole rock on the map.</param>
public sealed record RockLook(Model Whole, Model Far, IReadOnlyList<RockPartLook> Parts);

/// <param name="Full">With the ore that it carries.</param>
/// <param name="Bare">After the ore has leapt out.</param>
public sealed record RockPartLook(Model Full, Model Bare);

namespace Torvik.Combat;

/// <summary>The families that effects belong to by their <see cref="EffectInfo.ElementalType"/>.</summary>
public sealed class ElementalsCollection : ConfigAssetSingleton<ElementalsCollection>
{
    public IReadOnlyList<ElementalRepresentation> List { get; set; } = [];

    /// <returns>Null for a family without a look of its own.</returns>
    public ElementalRepresentation? Find(string elementalId) =>
        List.FirstOrDefault(elemental => elemental.ElementalId == elementalId);
}

/// <summary>How all effects of a family are shown that don't say it themselves.</summary>
public sealed record ElementalRepresentation(string ElementalId)
{
    /// <summary>What is seen on the character.</summary>
    public PoolData? PoolData { get; init; }

    /// <summary>For the row beside the health bar.</summary>
    public Sprite? ElementalIcon { get; init; }

    /// <summary>Lies over the bar itself, in <see cref="HealthBarColor"/>.</summary>
    public Sprite? HpOverlay { get; init; }

    public Color HealthBarColor { get; init; } = Color.White;
}

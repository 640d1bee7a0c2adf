namespace Torvik.Combat;

/// <summary>The families to which effects belong, by their <see cref="EffectInfo.ElementalType"/>.</summary>
public sealed class ElementalsCollection : ConfigAssetSingleton<ElementalsCollection>
{
    public IReadOnlyList<ElementalRepresentation> List { get; set; } = [];

    /// <returns>Null for a family without a look of its own.</returns>
    public ElementalRepresentation? Find(string elementalId) =>
        List.FirstOrDefault(elemental => elemental.ElementalId == elementalId);
}

/// <summary>How effects of a family are shown, unless an effect has a look of its own.</summary>
public sealed record ElementalRepresentation(string ElementalId)
{
    /// <summary>The pool of what is seen on the character.</summary>
    public PoolData? PoolData { get; init; }

    /// <summary>The icon for the row beside the health bar.</summary>
    public Sprite? ElementalIcon { get; init; }

    /// <summary>An overlay for the bar itself, in <see cref="HealthBarColor"/>.</summary>
    public Sprite? HpOverlay { get; init; }

    public Color HealthBarColor { get; init; } = Color.White;
}

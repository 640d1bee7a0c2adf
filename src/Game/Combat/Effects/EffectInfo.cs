namespace Torvik.Combat;

/// <summary>An effect that lasts for a while, such as a burn, a slow or a strengthening draught.</summary>
public sealed class EffectInfo : ConfigAssetWithId
{
    /// <summary>The icon for the <see cref="HealthBar"/>; null shows that of its family, if it has one.</summary>
    public Sprite? SmallIcon { get; set; }

    /// <summary>
    /// The pool of what is seen on the character as long as the effect lasts. Null shows that of its family, if it has
    /// one.
    /// </summary>
    public PoolData? EffectPoolData { get; set; }

    public EffectParamsStruct EffectParams { get; set; } = new();

    /// <summary>The name of its family. Effects of one family share an icon; empty for a family of its own.</summary>
    public string ElementalType { get; set; } = "";

    internal ElementalRepresentation? Family =>
        ElementalType.Length > 0 ? ElementalsCollection.Instance.Find(ElementalType) : null;

    /// <summary>Tells all parts of the visual how long and how strong the effect is.</summary>
    internal void Describe(GameObject visual)
    {
        foreach (var part in visual.GetAllInChildren<ISetDuration>(inactive: true))
            part.SetDuration(EffectParams.EffectTime);
        foreach (var part in visual.GetAllInChildren<ISetDamageMultiplier>(inactive: true))
            part.SetDamageMultiplier(EffectParams.MultiplierDmgOnStart);
    }
}

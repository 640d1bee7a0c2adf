namespace Torvik.Items;

/// <summary>What cards would make of a thing.</summary>
/// <param name="Levels">Whole ones that it gains.</param>
/// <param name="Dust">Towards the level after them.</param>
/// <param name="Needed">For that level; 0 after the last.</param>
/// <param name="Price">In the currency of its rarity.</param>
public readonly record struct EnchantInfo(int Levels, int Dust, int Needed, int Price)
{
    /// <summary>Of the next level, 0 to 1.</summary>
    public float Part => Needed > 0 ? Dust / (float)Needed : 0;
}

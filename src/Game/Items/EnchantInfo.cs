namespace Torvik.Items;

/// <summary>What cards would do for a thing.</summary>
/// <param name="Levels">The number of whole levels that it gains.</param>
/// <param name="Dust">The dust towards the level after them.</param>
/// <param name="Needed">The dust that this level needs; 0 after the last.</param>
/// <param name="Price">The price, in the currency of its rarity.</param>
public readonly record struct EnchantInfo(int Levels, int Dust, int Needed, int Price)
{
    /// <summary>The part of the next level that is reached, from 0 to 1.</summary>
    public float Part => Needed > 0 ? Dust / (float)Needed : 0;
}

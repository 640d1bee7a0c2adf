namespace Torvik.Guidance;

/// <summary>What a newcomer can find.</summary>
public enum TutorialItem
{
    None,
    Backpack,
    Boots,
    Helmet,

    /// <summary>He takes it in hand.</summary>
    Pickaxe,

    /// <summary>Instead of his nightshirt.</summary>
    Armor,

    /// <inheritdoc cref="Pickaxe"/>
    Weapon,
    Gem,
    Coins,
}

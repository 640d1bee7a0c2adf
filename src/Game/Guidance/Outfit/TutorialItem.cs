namespace Torvik.Guidance;

/// <summary>The things that a newcomer can find.</summary>
public enum TutorialItem
{
    None,
    Backpack,
    Boots,
    Helmet,

    /// <summary>Goes into his hand.</summary>
    Pickaxe,

    /// <summary>Replaces his nightshirt.</summary>
    Armor,

    /// <inheritdoc cref="Pickaxe"/>
    Weapon,
    Gem,
    Coins,
}

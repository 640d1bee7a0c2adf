namespace Torvik.Guidance;

/// <summary>What a newcomer finds to wear.</summary>
public enum TutorialItem
{
    Boots,
    Helmet,
    Armor,
}

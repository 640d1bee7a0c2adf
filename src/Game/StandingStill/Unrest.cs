namespace Torvik.StandingStill;

/// <summary>How long a fight keeps a place from acting; each step includes the ones before it.</summary>
public enum Unrest
{
    None,

    /// <summary>
    /// The player has just won here: nobody carries him off from his prize, but if he flees, he is taken along.
    /// </summary>
    Prize,

    /// <summary>
    /// The player fights: nothing takes his eyes off that, but if he has left a camp and is followed, he is taken along.
    /// </summary>
    Fight,

    /// <summary>The player has left a camp, and somebody follows him.</summary>
    Pursuit,
}

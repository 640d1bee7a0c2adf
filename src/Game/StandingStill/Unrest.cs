namespace Torvik.StandingStill;

/// <summary>Tells when a fight keeps a place from acting. Each step includes the ones before it.</summary>
public enum Unrest
{
    None,

    /// <summary>
    /// A player who has just won here is not carried off from his prize. A player who flees from the fight is taken
    /// along.
    /// </summary>
    Prize,

    /// <summary>
    /// A player who fights is not disturbed. A player who has left a camp and is followed is taken along.
    /// </summary>
    Fight,

    /// <summary>A player who has left a camp and is followed is not disturbed either.</summary>
    Pursuit,
}

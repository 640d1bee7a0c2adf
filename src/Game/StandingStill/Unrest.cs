namespace Torvik.StandingStill;

/// <summary>How long a fight keeps a place from acting; each step includes the ones before it.</summary>
public enum Unrest
{
    None,

    /// <summary>He stands where he has just won: nobody is carried off from his prize, but whoever flees is taken along.</summary>
    Prize,

    /// <summary>He fights: nothing takes his eyes off it, but whoever has left a camp and is followed is taken along.</summary>
    Fight,

    /// <summary>He has left a camp, and somebody follows him.</summary>
    Pursuit,
}

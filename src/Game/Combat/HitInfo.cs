namespace Torvik.Combat;

/// <summary>What an attacker does to each target that it reaches.</summary>
public readonly record struct HitInfo
{
    /// <summary>Damage before the target's block and armour.</summary>
    public int Amount { get; init; }

    /// <summary>Extra damage as a part of the target's full health; only matches use it.</summary>
    public float PercentAmount { get; init; }

    public bool IsCritical { get; init; }

    /// <summary>True if the hit is weak for this target, and is shown so.</summary>
    public bool IsLowDamageHit { get; init; }

    /// <summary>True if it charges the attacker's turbo mode.</summary>
    public bool IsLoadsTurboMode { get; init; }

    /// <summary>How angry the target gets with the attacker.</summary>
    public int AggroAmount { get; init; }

    public GameObject? Source { get; init; }

    /// <summary>The attacker, if the source is a thing that flies or lies about by itself.</summary>
    public GameObject? Thrower { get; init; }

    /// <summary>The attacker who is to blame.</summary>
    public GameObject? Offender => Thrower ?? Source;

    /// <summary>How hard it pushes the target away from the source, in world units a second.</summary>
    public float KnockBack { get; init; }

    /// <summary>Seconds for which the target sees stars and can do nothing.</summary>
    public float Stun { get; init; }

    /// <summary>True if it is only shown here: another game of the match decides what it does.</summary>
    public bool IsForShow { get; init; }

    /// <summary>
    /// True if an enemy strikes a player. In a match all games show it, and each player is hit by what his own game
    /// shows: he can't step aside of anything else.
    /// </summary>
    public bool IsOfStaff { get; init; }

    /// <summary>
    /// Seconds in which the target takes no other blow with such a time, so that a player doesn't pay twice for one
    /// mistake.
    /// </summary>
    public float Mercy { get; init; }

    /// <summary>
    /// A picture beside the number that the target's own game shows. Null for blows that are seen coming.
    /// </summary>
    public Sprite? Icon { get; init; }

    /// <summary>The colour of that number; null for the usual one.</summary>
    public Color? NumberColor { get; init; }
}

namespace Torvik.Combat;

/// <summary>What an attacker does to each target it reaches.</summary>
public readonly record struct HitInfo
{
    /// <summary>Damage before the target's block and armour.</summary>
    public int Amount { get; init; }

    /// <summary>Extra damage as a part of the target's full health; only matches count it.</summary>
    public float PercentAmount { get; init; }

    public bool IsCritical { get; init; }

    /// <summary>Weak for this target, and shown so.</summary>
    public bool IsLowDamageHit { get; init; }

    /// <summary>Charges the attacker's turbo mode.</summary>
    public bool IsLoadsTurboMode { get; init; }

    /// <summary>How much the target turns against the attacker.</summary>
    public int AggroAmount { get; init; }

    public GameObject? Source { get; init; }

    /// <summary>Whoever sent the source on its way, if that flies or lies about by itself.</summary>
    public GameObject? Thrower { get; init; }

    /// <summary>Whoever is to blame.</summary>
    public GameObject? Offender => Thrower ?? Source;

    /// <summary>How hard it shoves the target away from the source, in units a second.</summary>
    public float KnockBack { get; init; }

    /// <summary>Seconds for which the target sees stars and can do nothing.</summary>
    public float Stun { get; init; }

    /// <summary>It is only seen here: another game of the match decides what it does.</summary>
    public bool IsForShow { get; init; }

    /// <summary>
    /// An enemy strikes a player. In a match all games play it, and each player is hit by what his own game shows: he can't
    /// step aside of anything else.
    /// </summary>
    public bool IsOfStaff { get; init; }

    /// <summary>
    /// Seconds in which the target takes no other blow with such a time. One mistake must not be paid for twice.
    /// </summary>
    public float Mercy { get; init; }

    /// <summary>Beside the number that the target's own game shows. Null for blows that are seen coming.</summary>
    public Sprite? Icon { get; init; }

    /// <summary>Of that number; null for the usual one.</summary>
    public Color? NumberColor { get; init; }
}

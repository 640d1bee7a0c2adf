namespace Torvik.Combat;

/// <summary>
/// What an effect does. Damage is a multiple: on the player of 1, on everybody else of the player's damage. So the
/// damage that the player inflicts grows with him.
/// </summary>
public readonly record struct EffectParamsStruct()
{
    public const float Endless = -1;

    /// <summary>The chance that the effect takes hold, in percent.</summary>
    public int EffectPossibility { get; init; } = 100;

    /// <summary>Its time in seconds, or <see cref="Endless"/>.</summary>
    public float EffectTime { get; init; }

    /// <summary>Seconds from the start in which it does its damage; negative for all of its time.</summary>
    public float DmgDuringTime { get; init; } = -1;

    public float MultiplierDmgOnStart { get; init; }

    /// <summary>The damage at the end, after the last of the damage in between.</summary>
    public float MultiplierDmgOnEnd { get; init; }

    /// <summary>Each single damage in between.</summary>
    public float MultiplierDmgDuring { get; init; }

    /// <summary>The number of damages in between.</summary>
    public int DmgCounts { get; init; }

    /// <summary>
    /// A factor for the damage in between, by the part of the time that is over, 0 to 1. Null for equal damages.
    /// </summary>
    public Curve? MultiplierDmgCurve { get; init; }

    /// <summary>The touches of frost that it adds to a player. Enough of them freeze him stiff.</summary>
    public int FrostTouches { get; init; }

    /// <summary>The changes of the character's numbers while it lasts.</summary>
    public IReadOnlyList<BuffInfo> Buffs { get; init; } = [];
}

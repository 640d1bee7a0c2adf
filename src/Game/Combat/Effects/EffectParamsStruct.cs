namespace Torvik.Combat;

/// <summary>
/// What an effect does. Damage is a multiple: of 1 on the player, of the player's damage on everybody else. So what the player
/// inflicts grows with him.
/// </summary>
public readonly record struct EffectParamsStruct()
{
    public const float Endless = -1;

    /// <summary>In a hundred, that the effect takes hold.</summary>
    public int EffectPossibility { get; init; } = 100;

    /// <summary>In seconds, or <see cref="Endless"/>.</summary>
    public float EffectTime { get; init; }

    /// <summary>Seconds from the start in which it does its damage; negative for all of its time.</summary>
    public float DmgDuringTime { get; init; } = -1;

    public float MultiplierDmgOnStart { get; init; }

    /// <summary>After the last of the damage in between.</summary>
    public float MultiplierDmgOnEnd { get; init; }

    /// <summary>Of each single one in between.</summary>
    public float MultiplierDmgDuring { get; init; }

    /// <summary>How often it does damage in between.</summary>
    public int DmgCounts { get; init; }

    /// <summary>A factor for the damage in between by the part of the time that is over, 0 to 1. Null leaves it even.</summary>
    public Curve? MultiplierDmgCurve { get; init; }

    /// <summary>Touches of frost that it brings a player. Enough of them freeze him stiff.</summary>
    public int FrostTouches { get; init; }

    /// <summary>What it changes of the character's numbers while it lasts.</summary>
    public IReadOnlyList<BuffInfo> Buffs { get; init; } = [];
}

using Torvik.Enemies.Attacks;

namespace Torvik.Enemies.Specials;

/// <summary>Leaves an <see cref="AreaEffects"/> in front of the enemy, where its mark has been.</summary>
public sealed class CloudAttack : SpecialAttack
{
    /// <summary>A state of the animator; null lets the enemy go on with what it does.</summary>
    public required string? Movement { get; init; }

    /// <summary>Seconds into the movement when it lets go; 0 for a movement that goes round and round.</summary>
    public float Lands { get; init; }

    public required PoolData Areas { get; init; }

    /// <summary>The radius of the mark, as wide as the area.</summary>
    public required float Radius { get; init; }

    /// <summary>How far in front of the enemy the area begins.</summary>
    public float Distance { get; init; }

    /// <summary>True if the area begins under the target instead.</summary>
    public bool IsUnderTarget { get; init; }

    /// <summary>
    /// True if the mark follows the target until the warning is over: the player can only leave it afterwards.
    /// </summary>
    public bool FollowsTarget { get; init; }

    /// <summary>True if it also strikes everybody who stands there as it lets go.</summary>
    public bool IsBlow { get; init; }

    public float Warning { get; init; } = 1;
    public float Rest { get; init; } = .8f;

    protected override IEnumerator<Wait> Perform()
    {
        var way = (FirstAim - Transform.Position).Flat().Normalized();
        var place = IsUnderTarget ? FirstAim : Transform.Position + way * Distance;
        var shape = AttackShape.Circle(Radius);
        var field = FollowsTarget ? MarkUnder(Target, shape) : MarkAt(place, shape);
        yield return WindUp(Movement, Lands, Warning, field);
        if (FollowsTarget)
            place = Target.Position;
        if (IsBlow)
            field.Strike(Hit);
        field.Hide();
        Pools.Get<AreaEffects>(Areas, at: place).Begin(Hit);
        yield return Wait.Seconds(Rest);
    }
}

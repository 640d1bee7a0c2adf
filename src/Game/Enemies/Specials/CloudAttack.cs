using Torvik.Enemies.Attacks;

namespace Torvik.Enemies.Specials;

/// <summary>Leaves an <see cref="AreaEffects"/> in front of itself, where its mark has been.</summary>
public sealed class CloudAttack : SpecialAttack
{
    /// <summary>A state of the animator; null lets it go on with what it does.</summary>
    public required string? Movement { get; init; }

    /// <summary>When it lets go, in seconds; 0 for a movement that goes round and round.</summary>
    public float Lands { get; init; }

    public required PoolData Areas { get; init; }

    /// <summary>As wide as the area.</summary>
    public required float Radius { get; init; }

    /// <summary>How far in front of itself it begins.</summary>
    public float Distance { get; init; }

    /// <summary>It begins under its target instead, wherever that stands.</summary>
    public bool IsUnderTarget { get; init; }

    /// <summary>It goes with its target until the warning is over: the player can only leave it afterwards.</summary>
    public bool FollowsTarget { get; init; }

    /// <summary>Also strikes whoever stands there as it lets go.</summary>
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

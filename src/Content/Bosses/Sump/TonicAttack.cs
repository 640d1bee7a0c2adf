using Torvik.Combat;
using Torvik.Enemies.Arenas;
using Torvik.Enemies.Specials;

namespace Torvik.Content.Bosses;

/// <summary>
/// A barrel of tonic comes down at the far end of his hall. He runs there, sour water slopping behind him, and drinks
/// as much health as is left in it. If somebody breaks it first he can only stare.
/// </summary>
public sealed class TonicAttack : SpecialAttack
{
    private const float Reach = 22;
    private const float OffWall = 4;

    /// <summary>World units from his middle to the barrel's: the length of the straw.</summary>
    private const float StrawLength = 4;

    /// <summary>World units between two puddles: each begins where the one before ends.</summary>
    private const float BetweenPuddles = 5;
    private const float Haste = 1.5f;

    /// <summary>World units between him and the barrel at which it begins to run over.</summary>
    private const float Thirst = 12;
    private const float SecondsToRunOut = 1.2f;
    private const float Longest = 9;

    public required PoolData Barrels { get; init; }
    public required PoolData Puddles { get; init; }

    /// <summary>The straw, seen while he drinks.</summary>
    public required Component Straw { get; init; }

    /// <summary>The health that a whole barrel gives him, as a part of his full health.</summary>
    public float Healing { get; init; } = .08f;

    /// <summary>What the barrel can take, as a part of his full health.</summary>
    public float Strength { get; init; } = .05f;

    public float Dismay { get; init; } = 2.6f;

    public Signal OnDrink { get; } = [];

    protected override IEnumerator<Wait> Perform()
    {
        if (!FarPlaces.TryFindFurthest(Self.Agent, Self.SpawnPosition, Reach, OffWall, out var place))
            yield break;

        OnWarning.Raise();
        var barrel = Pools.Get<TonicBarrel>(Barrels, at: place);
        barrel.Stand((int)(Self.Health.MaxValue * Strength));
        try
        {
            Self.Animator.Play("Move", fade: .15f);
            Self.Agent.Haste = Haste;
            yield return Wait.For(Hurry(barrel));
            Self.Agent.ResetPath();
            yield return Wait.For(barrel.IsWhole ? Drink(barrel) : Stare());
        }
        finally
        {
            Straw.Enabled = false;
            Self.Agent.Haste = 1;
            barrel.Break();
        }
    }

    private IEnumerator<Wait> Hurry(TonicBarrel barrel)
    {
        var goal = barrel.Transform.Position;
        var last = Transform.Position;
        Self.Agent.StoppingDistance = StrawLength;
        Self.Agent.Destination = goal;
        for (var end = Time.Now + Longest; Time.Now < end && barrel.IsWhole; )
        {
            if (Vectors.FlatDistance(Transform.Position, goal) <= StrawLength + .3f)
                break;
            if (Vectors.FlatDistance(Transform.Position, goal) < Thirst)
                barrel.Pour(SecondsToRunOut);
            if (
                Vectors.FlatDistance(Transform.Position, last) > BetweenPuddles
                && Vectors.FlatDistance(Transform.Position, goal) > StrawLength + BetweenPuddles
            )
            {
                last = Transform.Position;
                Pools.Get<AreaEffects>(Puddles, at: last).Begin(Hit);
            }
            yield return Wait.Frame;
        }
    }

    private IEnumerator<Wait> Drink(TonicBarrel barrel)
    {
        Straw.Enabled = true;
        OnDrink.Raise();
        Self.Animator.Play(SumpMoves.Drink, fade: .1f);
        barrel.Pour(-SumpClips.DrinkHeals);
        for (var time = 0f; time < SumpClips.DrinkHeals && barrel.IsWhole; time += Time.Delta)
        {
            TurnTo(barrel.Transform.Position);
            yield return Wait.Frame;
        }
        Straw.Enabled = false;
        if (!barrel.IsWhole)
        {
            yield return Wait.For(Stare());
            yield break;
        }
        Self.Health.HealPercent(Healing * barrel.Left * 100);
        barrel.Break();
        yield return Wait.Seconds(SumpClips.Drink.Length - SumpClips.DrinkHeals);
    }

    private IEnumerator<Wait> Stare()
    {
        Self.Animator.Play(SumpMoves.Hurt, fade: .1f);
        yield return Wait.Seconds(Dismay);
    }
}

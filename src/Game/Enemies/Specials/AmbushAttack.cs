using Torvik.Hero;

namespace Torvik.Enemies.Specials;

/// <summary>Vanishes and appears behind its target. What the enemy does there comes after this.</summary>
public sealed class AmbushAttack : SpecialAttack
{
    /// <summary>The part of its distance that has to be free behind the target.</summary>
    private const float LeastRoom = .4f;

    /// <summary>The states of the animator in which it vanishes and comes back.</summary>
    public required string Vanish { get; init; }
    public required string Rise { get; init; }

    public float VanishSeconds { get; init; } = .3f;
    public float RiseSeconds { get; init; } = .5f;
    public float Distance { get; init; } = 2.6f;

    /// <summary>True if a player is too startled to move until it has risen behind him.</summary>
    public bool HoldsTarget { get; init; }

    /// <summary>An effect where it was and where it is. It goes back to its pool by itself.</summary>
    public PoolData? Puff { get; init; }

    protected override IEnumerator<Wait> Perform()
    {
        OnWarning.Raise();
        Self.Animator.Play(Vanish, fade: .04f);
        yield return Wait.Seconds(VanishSeconds);
        ShowPuff();
        var way = (Target.Position - Transform.Position).Flat().Normalized();

        // Nothing can appear behind a player who stands with his back to a wall.
        Game.Current.Navigation.Walk(Target.Position, Target.Position + way * Distance, out var place);
        var isBehind = Vectors.FlatDistance(place, Target.Position) > Distance * LeastRoom;
        if (isBehind)
            Self.Agent.Warp(place);
        Transform.Rotation = Angles.Look((Target.Position - Transform.Position).Flat());
        ShowPuff();
        OnStrike.Raise();
        using var hold =
            HoldsTarget && isBehind && Target.GameObject.Get<PlayerFacade>() is { } player ? Hold(player) : null;
        Self.Animator.Play(Rise);
        yield return Wait.Seconds(RiseSeconds);
    }

    private void ShowPuff()
    {
        if (Puff is not null)
            Pools.Get(Puff, at: Transform.Position);
    }
}

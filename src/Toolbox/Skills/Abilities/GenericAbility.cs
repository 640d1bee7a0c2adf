namespace Torvik.Skills;

/// <summary>
/// Strikes everything about it once, for skills that need no code of their own. All figures below it move meanwhile.
/// </summary>
public sealed class GenericAbility : Ability
{
    /// <summary>In seconds.</summary>
    public float LifeTime { get; set; } = 2;

    /// <summary>From the cast to the blow.</summary>
    public float ActivateHitBoxDelay { get; set; }

    /// <summary>Movements that take a second take as long as it lasts.</summary>
    public bool IsLifetimeAffectAnimationDuration { get; set; } = true;

    public bool BreaksRocks { get; set; }

    public Signal OnFinished { get; } = [];

    protected override void OnCast()
    {
        foreach (var animator in GameObject.GetAllInChildren<Animator>())
        {
            animator.Rebind();
            animator.Speed = IsLifetimeAffectAnimationDuration ? 1 / LifeTime : 1;
        }
        Later(ActivateHitBoxDelay, Strike);
        Later(LifeTime, OnFinished.Raise);
    }

    protected override void OnDisable() => CancelCalls();

    private void Strike()
    {
        Cast.StrikeEnemies(Transform.Position, Cast.Level.AbilityRange, Cast.Level.Power);
        if (BreaksRocks)
            Cast.StrikeRocks(Transform.Position, Cast.Level.AbilityRange);
    }
}

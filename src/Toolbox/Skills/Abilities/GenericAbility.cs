namespace Torvik.Skills;

/// <summary>
/// Strikes everything around it once. It is for skills that need no code of their own. Meanwhile it plays the
/// animations of all figures below it.
/// </summary>
public sealed class GenericAbility : Ability
{
    /// <summary>Seconds until the ability ends.</summary>
    public float LifeTime { get; set; } = 2;

    /// <summary>Seconds from the cast to the blow.</summary>
    public float ActivateHitBoxDelay { get; set; }

    /// <summary>
    /// Whether animations are played at such a speed that one of a second takes the ability's whole time.
    /// </summary>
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

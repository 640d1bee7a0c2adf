using Torvik.Combat;

namespace Torvik.Skills;

/// <summary>
/// An ability that lasts as long as the effect of its skill's level. Its parts follow that level: a wick as an
/// <see cref="ISetDuration"/>, a flame as an <see cref="ISetDamageMultiplier"/>.
/// </summary>
public sealed class EffectAbility : Ability
{
    /// <summary>The pool that the object goes back to.</summary>
    public required PoolData Pool { get; init; }

    public Signal OnFinished { get; } = [];

    protected override void OnCast()
    {
        var effect = Cast.Level.Effect ?? Cast.Level.OwnEffect;
        effect?.Describe(GameObject);
        var seconds = effect?.EffectParams.EffectTime ?? 0;
        if (seconds != EffectParamsStruct.Endless)
            Later(seconds, End);
    }

    protected override void OnDisable()
    {
        CancelCalls();
        base.OnDisable();
    }

    private void End()
    {
        OnFinished.Raise();
        Pools.TryReturn(Pool, GameObject);
    }
}

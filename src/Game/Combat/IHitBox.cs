namespace Torvik.Combat;

/// <summary>Turns the moment of a blow into hits on everything that it touches.</summary>
public interface IHitBox
{
    GameObject GameObject { get; }

    /// <param name="duration">Seconds for which it hits.</param>
    /// <param name="canHitMultipleTimesOneObject">Whoever comes back into it is hit again.</param>
    void Activate(HitInfo info, float duration, bool canHitMultipleTimesOneObject = false);

    /// <param name="mask">One bit for each layer that it may hit.</param>
    void SetHitMask(uint mask);

    /// <summary>Put on everybody it hits; null for none.</summary>
    void SetEffect(EffectInfo? effect);

    /// <summary>Those of the attacker, besides the ones that stand on the box.</summary>
    void SetHitFilters(IReadOnlyList<IGameObjectFilter> filters);
}

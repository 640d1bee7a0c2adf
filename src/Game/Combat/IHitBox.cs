namespace Torvik.Combat;

/// <summary>Hits everything that it touches at the moment of a blow.</summary>
public interface IHitBox
{
    GameObject GameObject { get; }

    /// <param name="duration">Seconds for which it hits.</param>
    /// <param name="canHitMultipleTimesOneObject">True if a target that comes back into it is hit again.</param>
    void Activate(HitInfo info, float duration, bool canHitMultipleTimesOneObject = false);

    /// <param name="mask">One bit for each layer that it may hit.</param>
    void SetHitMask(uint mask);

    /// <summary>Sets the effect that is put on everybody whom it hits; null for none.</summary>
    void SetEffect(EffectInfo? effect);

    /// <summary>Sets the filters of the attacker. Those on the box count as well.</summary>
    void SetHitFilters(IReadOnlyList<IGameObjectFilter> filters);
}

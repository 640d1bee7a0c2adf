using Torvik.Combat;

namespace Torvik.Enemies.Specials;

/// <summary>Loses its temper, for the rest of its life or for a while: the enemy walks and strikes faster.</summary>
public sealed class BerserkAttack : SpecialAttack
{
    public required string Movement { get; init; }
    public required float Lands { get; init; }

    /// <summary>Effects that are seen from then on, on objects that are inactive.</summary>
    public required IReadOnlyList<GameObject> Steam { get; init; }

    /// <summary>
    /// The effect on its speed and its blows, beside effects that slow it down. The enemy calms down when it ends.
    /// </summary>
    public required EffectInfo Rage { get; init; }

    protected override void OnWake()
    {
        base.OnWake();
        Self.StatsApplied += CalmDown;
    }

    protected override IEnumerator<Wait> Perform()
    {
        yield return WindUp(Movement, Lands, Lands);
        Need<EffectsHandler>().AddEffect(Rage);
        Toggle(true);
        if (Rage.EffectParams.EffectTime > 0)
            Self.Later(Rage.EffectParams.EffectTime, CalmDown);
        yield return Wait.Seconds(.5f);
    }

    /// <summary>Calms the enemy down for a new life: effects have ended with the old one.</summary>
    private void CalmDown() => Toggle(false);

    private void Toggle(bool isSteaming)
    {
        foreach (var jet in Steam)
            jet.Active = isSteaming;
    }
}

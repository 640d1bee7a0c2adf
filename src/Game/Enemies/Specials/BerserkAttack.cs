using Torvik.Effects;

namespace Torvik.Enemies.Specials;

/// <summary>Loses its temper for the rest of its life: it walks and strikes faster.</summary>
public sealed class BerserkAttack : SpecialAttack
{
    public required string Movement { get; init; }
    public required float Lands { get; init; }

    /// <summary>What is seen of it from then on, on objects that are inactive.</summary>
    public required IReadOnlyList<GameObject> Steam { get; init; }

    /// <summary>What it does to its feet and its blows: an endless one, beside whatever slows it down.</summary>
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
        yield return Wait.Seconds(.5f);
    }

    /// <summary>A new life has new nerves: effects have ended with the old one.</summary>
    private void CalmDown() => Toggle(false);

    private void Toggle(bool isSteaming)
    {
        foreach (var jet in Steam)
            jet.Active = isSteaming;
    }
}

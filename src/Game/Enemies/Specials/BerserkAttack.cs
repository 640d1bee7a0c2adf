namespace Torvik.Enemies.Specials;

/// <summary>Loses its temper for the rest of its life: it walks and strikes faster.</summary>
public sealed class BerserkAttack : SpecialAttack
{
    public required string Movement { get; init; }
    public required float Lands { get; init; }

    /// <summary>What is seen of it from then on, on objects that are inactive.</summary>
    public required IReadOnlyList<GameObject> Steam { get; init; }

    /// <summary>A factor for its feet and its blows.</summary>
    public float Haste { get; init; } = 1.3f;

    protected override void OnWake()
    {
        base.OnWake();
        Self.StatsApplied += CalmDown;
    }

    protected override IEnumerator<Wait> Perform()
    {
        yield return WindUp(Movement, Lands, Lands);
        Self.AttackSpeed *= Haste;
        Self.Agent.Speed *= Haste;
        Toggle(true);
        yield return Wait.Seconds(.5f);
    }

    /// <summary>A new life has new nerves: speeds are set anew with it.</summary>
    private void CalmDown() => Toggle(false);

    private void Toggle(bool isSteaming)
    {
        foreach (var jet in Steam)
            jet.Active = isSteaming;
    }
}

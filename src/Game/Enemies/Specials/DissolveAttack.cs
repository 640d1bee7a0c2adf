namespace Torvik.Enemies.Specials;

/// <summary>
/// Lets the enemy crumble away, or come back: the attack that follows decides where. When it is interrupted, and in a
/// new life, the enemy is whole again at once.
/// </summary>
public sealed class DissolveAttack : SpecialAttack
{
    /// <summary>What crumbles; by default the whole body.</summary>
    public IReadOnlyList<MeshRenderer> Targets { get; set; } = [];

    /// <summary>How far it has crumbled at first, from 0 (whole) to 1 (gone).</summary>
    public float StartValue { get; init; }

    /// <inheritdoc cref="StartValue"/>
    public float TargetValue { get; init; } = 1;

    public float Seconds { get; init; } = 1;

    /// <summary>The colour of the parts that are about to crumble.</summary>
    public Color Edge { get; init; } = Color.Hex(0xFFB347);

    protected override void OnWake()
    {
        base.OnWake();
        if (Targets.Count == 0)
            Targets = Self.GetAllInChildren<SkinnedRenderer>(inactive: true);
        Self.StatsApplied += Restore;
        Self.Actions.Aborted += Restore;
    }

    protected override IEnumerator<Wait> Perform()
    {
        var surface = new Surface { DissolveEdge = Edge };
        foreach (var target in Targets)
            target.Surface = surface;
        try
        {
            for (var time = 0f; time < Seconds; time += Time.Delta)
            {
                surface.Dissolve = float.Lerp(StartValue, TargetValue, time / Seconds);
                yield return Wait.Frame;
            }
        }
        finally
        {
            // Where another game decides, what comes next may begin a little before this is over.
            surface.Dissolve = TargetValue;
            if (TargetValue <= 0)
                Restore();
        }
    }

    private void Restore()
    {
        foreach (var target in Targets)
            target.Surface = null;
    }
}

namespace Torvik.Enemies.Specials;

/// <summary>Calls for staff, which appears in a ring round the boss and leaves with it.</summary>
public sealed class SummonAttack : SpecialAttack
{
    private CalledStaff _staff = null!;

    public required string Movement { get; init; }
    public required float Lands { get; init; }

    /// <summary>Who comes, by whoever calls.</summary>
    public required Func<EnemyTemplate, EnemyTemplate> Minion { get; init; }

    public int Count { get; init; } = 3;

    /// <summary>Nobody comes while so many are still there.</summary>
    public int Most { get; init; } = 3;

    public float Distance { get; init; } = 6;
    public float Warning { get; init; } = 1;

    /// <summary>It stays out of reach until at most so many of them are left; null lets it go on with something else.</summary>
    public int? HidesUntil { get; init; }

    protected override void OnWake()
    {
        base.OnWake();
        _staff = new CalledStaff(Self);
    }

    protected override IEnumerator<Wait> Perform()
    {
        yield return WindUp(Movement, Lands, Warning);
        yield return Wait.For(_staff.Call(Minion(Self.Template), Count, Most, Distance));
        if (HidesUntil is { } few)
            yield return Wait.For(Hide(few));
        yield return Wait.Seconds(.4f);
    }

    private IEnumerator<Wait> Hide(int few)
    {
        // Whoever can't be found must not hide the boss for ever.
        const float Longest = 20;

        var end = Time.Now + Longest;
        Self.ToggleDetection(false);
        try
        {
            yield return Wait.Until(() => _staff.Count <= few || Time.Now > end);
        }
        finally
        {
            Self.ToggleDetection(!Self.Health.IsDead);
        }
    }
}

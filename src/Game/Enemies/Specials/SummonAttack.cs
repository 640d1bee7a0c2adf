using Torvik.Enemies.Targets;

namespace Torvik.Enemies.Specials;

/// <summary>
/// Calls for staff, which appears in a ring round the boss and leaves with it. The staff keeps players busy: the boss turns
/// to a building meanwhile, if there is one.
/// </summary>
public sealed class SummonAttack : SpecialAttack
{
    private const float NexusForceFocusTime = 3;

    private CalledStaff _staff = null!;
    private Tween _shrinking;

    public required string Movement { get; init; }
    public required float Lands { get; init; }

    /// <summary>Who comes, by whoever calls.</summary>
    public required Func<EnemyTemplate, EnemyTemplate> Minion { get; init; }

    public int Count { get; init; } = 3;

    /// <summary>Nobody comes while so many are still there.</summary>
    public int Most { get; init; } = 3;

    public float Distance { get; init; } = 6;
    public float Warning { get; init; } = 1;

    /// <summary>How much of its size it has afterwards: whom it calls was a part of it.</summary>
    public float SizeLeft { get; init; } = 1;

    protected override void OnWake()
    {
        base.OnWake();
        _staff = new CalledStaff(Self);
        if (SizeLeft < 1)
            Self.StatsApplied += Grow;
    }

    protected override IEnumerator<Wait> Perform()
    {
        yield return WindUp(Movement, Lands, Warning);
        if (SizeLeft < 1)
            _shrinking = Transform.ScaleTo(SizeLeft, .5f);
        yield return Wait.For(_staff.Call(Minion(Self.Template), Count, Most, Distance));
        Get<EnemyAggroManager>()?.ForceFocusOnNexus(NexusForceFocusTime);
        yield return Wait.Seconds(.4f);
    }

    private void Grow()
    {
        _shrinking.Kill();
        Transform.LocalScale = Vector3.One;
    }
}

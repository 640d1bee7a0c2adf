namespace Torvik.Enemies.Specials;

/// <summary>Calls for staff, which appears in a ring round the boss and leaves with it.</summary>
public sealed class SummonAttack : SpecialAttack
{
    private readonly List<Enemy> _alive = [];

    public required string Movement { get; init; }
    public required float Lands { get; init; }

    /// <summary>Who comes, by whoever calls.</summary>
    public required Func<EnemyTemplate, EnemyTemplate> Minion { get; init; }

    public int Count { get; init; } = 3;

    /// <summary>Nobody comes while so many are still there.</summary>
    public int Most { get; init; } = 3;

    public float Distance { get; init; } = 6;
    public float Warning { get; init; } = 1;

    protected override void OnWake()
    {
        base.OnWake();
        Self.Dead += DismissAll;
        Self.ReadyToBackToPool += TakeBackAll;
    }

    protected override IEnumerator<Wait> Perform()
    {
        yield return WindUp(Movement, Lands, Warning);
        var template = Minion(Self.Template);
        var first = Dice.Range(0f, 360);
        for (var i = 0; i < Count && _alive.Count < Most; i++)
        {
            var turn = Angles.About(Vector3.UnitY, first + i * 360f / Count);
            var way = Vector3.Transform(Vector3.UnitZ, turn);
            if (!Game.Current.Navigation.Sample(Transform.Position + way * Distance, Distance, out var place))
                continue;

            var minion = template.Spawn(place, turn, GameObject.Name);
            minion.Dead += Forget;
            _alive.Add(minion);
            yield return Wait.Seconds(.15f);
        }
        yield return Wait.Seconds(.4f);
    }

    private void Forget(Enemy minion)
    {
        minion.Dead -= Forget;
        _alive.Remove(minion);
    }

    private void DismissAll(Enemy boss)
    {
        foreach (var minion in _alive.ToArray())
            minion.Health.Kill();
    }

    private void TakeBackAll(Enemy boss)
    {
        foreach (var minion in _alive.ToArray())
        {
            Forget(minion);
            minion.ReturnToPool();
        }
    }
}

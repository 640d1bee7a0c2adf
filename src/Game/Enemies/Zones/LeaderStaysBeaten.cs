namespace Torvik.Enemies.Zones;

/// <summary>
/// Keeps the combat zone beside it as it is for longer, once its leader is beaten. He can be beaten outside it. The
/// player may then go to sell his ore, and wonder where the prize is. When he comes back, only the others still wait
/// there.
/// </summary>
public sealed class LeaderStaysBeaten : Component
{
    private const float SecondsOfPatience = 300;

    private CombatZone _zone = null!;

    public required EnemyTemplate Leader { get; init; }

    protected override void OnCreate() => _zone = Need<CombatZone>();

    protected override void OnEnable()
    {
        _zone.EnemyDied += OnDied;
        _zone.OnRestored.Add(Forget);
    }

    protected override void OnDisable()
    {
        _zone.EnemyDied -= OnDied;
        _zone.OnRestored.Remove(Forget);
    }

    private void OnDied(IEnemy enemy)
    {
        if (enemy is Enemy { Template: var template } && template == Leader)
            _zone.SetRestoreDuration(SecondsOfPatience);
    }

    private void Forget() => _zone.SetRestoreDuration(_zone.RestoreDuration.Value);
}

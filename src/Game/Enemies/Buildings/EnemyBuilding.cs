using Torvik.Combat;
using Torvik.Enemies.Spawning;
using Torvik.Hero;
using Torvik.Places;
using Torvik.Quests;

namespace Torvik.Enemies.Buildings;

/// <summary>
/// A building out of which enemies come until it is broken. It loses health with each of them that is beaten, and falls
/// with the last. It loses parts on the way, and players who stand near see its health bar.
/// </summary>
public sealed class EnemyBuilding : Component
{
    private readonly RigidbodyRegistry _bodies = new();
    private IReadOnlyList<EnemySpawner> _spawners = [];

    /// <summary>The spawners whose enemies it suffers with.</summary>
    private IReadOnlyList<EnemySpawner> _residences = [];
    private IReadOnlyList<EnemyBuildingPart> _parts = [];
    private Collider _collider = null!;
    private LegacyHealth _health = null!;
    private int _ownHitReduction;

    public required PlayerDetector PlayerDetector { get; init; }

    /// <summary>A light on the floor, seen while the building stands.</summary>
    public GameObject? FloorLight { get; init; }

    /// <summary>Played at every hit, and when the building falls.</summary>
    public required ParticleSystem HitParticle { get; init; }

    public Signal OnFallen { get; } = [];

    public event Action<EnemyBuilding>? Destructed;

    public void Restore()
    {
        ToggleStanding(true);
        _health.HealFully();
        _bodies.RestoreAll(withPlace: true);
        foreach (var part in _parts)
            part.Restore();
    }

    internal void StopSpawners()
    {
        foreach (var spawner in _spawners)
            if (!spawner.IsSpawnerCompleted)
                spawner.Stop();
    }

    protected override void OnCreate()
    {
        GameObject.Layer = WorldLayers.Enemies;
        _spawners = GetAllInChildren<EnemySpawner>(inactive: true);
        var group = GetInParents<EnemyBuildingGroup>(inactive: true);
        _residences = group?.GetAllInChildren<EnemySpawner>(inactive: true) ?? _spawners;
        _parts = GetAllInChildren<EnemyBuildingPart>(inactive: true);
        _collider = Need<Collider>();
        _health = Need<LegacyHealth>();
    }

    protected override void OnEnable()
    {
        PlayerDetector.Detected.Add(OnPlayerCame);
        PlayerDetector.DetectionLost.Add(OnPlayerLeft);
        _health.HealthChangedWithAmount += OnHit;
        _health.Died += OnDied;
        foreach (var spawner in _residences)
            spawner.EnemyDied += OnEnemyDied;
    }

    protected override void OnStart()
    {
        _ownHitReduction = _health.HitReduction;
        _bodies.Register(_parts.Select(static part => part.Rigidbody));
    }

    protected override void OnDisable()
    {
        PlayerDetector.Detected.Remove(OnPlayerCame);
        PlayerDetector.DetectionLost.Remove(OnPlayerLeft);
        _health.HealthChangedWithAmount -= OnHit;
        _health.Died -= OnDied;
        foreach (var spawner in _residences)
            spawner.EnemyDied -= OnEnemyDied;
    }

    /// <summary>Makes the building as hard as the enemies that live in it.</summary>
    private void OnPlayerCame()
    {
        if (_residences is [{ SpawnSettings: [var staff, ..] }, ..])
            _health.HitReduction = staff.Template.HitReduction;
        _health.WorldBar.Toggle(!_health.IsDead);
    }

    private void OnPlayerLeft()
    {
        _health.HitReduction = _ownHitReduction;
        HideBar();
    }

    private void HideBar() => _health.WorldBar.Toggle(false);

    // The last part flies off only with the building.
    private void OnHit(int change)
    {
        if (change >= 0)
            return;

        var lost = Math.Clamp((int)((1 - _health.Percent) * _parts.Count), 0, Math.Max(0, _parts.Count - 1));
        for (var i = 0; i < lost; i++)
            _parts[i].Break();
        HitParticle.Play();
    }

    private void OnEnemyDied(IEnemy enemy)
    {
        if (_health.IsDead)
            return;

        var part = 1 - _residences.Average(static spawner => spawner.CompletePercent);
        if (_residences.All(static spawner => spawner.IsSpawnerCompleted))
            _health.Kill();
        else if (part < _health.Percent)
            _health.SetPercent(part);
    }

    // A hit on the ruin reports its death again.
    private void OnDied(IHealth health)
    {
        if (!_collider.Enabled)
            return;

        ToggleStanding(false);
        HideBar();
        StopSpawners();
        foreach (var part in _parts)
            part.Break();
        StatisticCounter.Instance?.Report(CollectableTypes.EnemySpawner);
        OnFallen.Raise();
        Destructed?.Invoke(this);
    }

    private void ToggleStanding(bool value)
    {
        FloorLight?.Active = value;
        _collider.Enabled = value;
    }
}

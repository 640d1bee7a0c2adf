using Torvik.Combat;

namespace Torvik.Enemies;

/// <summary>Stands in for an enemy where a component needs one. It only keeps the numbers that it is given.</summary>
public sealed class DummyEnemy : Component, IEnemy
{
    public int Damage { get; set; }
    public float AttackSpeed { get; set; } = 1;
    public float AttackRange { get; set; }
    public float ExpForArena { get; set; }

    public LegacyHealth Health => Need<LegacyHealth>();

    public event Action? StatsApplied;

    /// <summary>Tells the listeners that the numbers are set.</summary>
    public void ApplyStats() => StatsApplied?.Invoke();

    public bool CanReachTarget(Transform target) => true;
}

using Torvik.Combat;

namespace Torvik.Enemies.Targets;

/// <summary>How angry one enemy is with somebody who has struck it.</summary>
public sealed class AggressorInfo(GameObject aggressor)
{
    private readonly IHealth? _health = aggressor.Get<IHealth>();

    public GameObject Aggressor => aggressor;

    public float CurrentAggro { get; private set; }

    /// <summary>True once the anger is gone. An attacker who faints or leaves is forgiven at once.</summary>
    public bool IsForgiven => CurrentAggro <= 0 || !aggressor.Exists() || _health is { IsDead: true };

    public void Add(float amount) => CurrentAggro = Math.Min(CurrentAggro + amount, Aggrogator.PlayerAggroCap);

    public void Decay(float seconds) => CurrentAggro -= Aggrogator.PlayerAggroDecay * seconds;
}

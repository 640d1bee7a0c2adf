namespace Torvik.Combat;

/// <summary>What a hit has done.</summary>
public readonly record struct HitResult
{
    /// <summary>The damage after block and critical factor, before armour.</summary>
    public int DamageWithoutReduction { get; init; }

    /// <summary>The health that was lost.</summary>
    public int DamageDealt { get; init; }
    public bool WasBlocked { get; init; }
    public bool WasCritical { get; init; }
    public bool WasKilled { get; init; }
    public bool WasInvincible { get; init; }
    public GameObject? HitObject { get; init; }
}

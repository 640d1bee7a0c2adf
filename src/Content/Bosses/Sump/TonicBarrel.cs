using Torvik.Combat;
using Torvik.Places;

namespace Torvik.Content.Bosses;

/// <summary>What Uncle Sump drinks to feel better. Whoever breaks it first has drunk his health.</summary>
public sealed class TonicBarrel : Component
{
    const float SecondsToGo = 1;

    readonly Action<IHealth> _fall;
    LegacyHealth _health = null!;
    Collider _collider = null!;

    public TonicBarrel() => _fall = _ => Break();

    public required PoolData Pool { get; init; }
    public required JunkLook Look { get; init; }

    public Signal OnBroken { get; } = [];

    [Runtime]
    public bool IsWhole { get; private set; }

    /// <summary>0 to 1.</summary>
    public float Left => IsWhole ? _health.Percent : 0;

    /// <param name="health">That the player has to take from it.</param>
    public void Stand(int health)
    {
        IsWhole = true;
        _health.Setup(health, health);
        _health.WorldBar.Toggle(true);
        _collider.Enabled = true;
    }

    public void Break()
    {
        if (!IsWhole || !GameObject.IsActive)
            return;

        IsWhole = false;
        _collider.Enabled = false;
        _health.WorldBar.Return();
        Look.Break();
        OnBroken.Raise();
        Later(SecondsToGo, () => Pools.TryReturn(Pool, GameObject));
    }

    protected override void OnCreate()
    {
        GameObject.Layer = WorldLayers.Enemies;
        _health = Need<LegacyHealth>();
        _collider = Need<Collider>();
        _health.Died += _fall;
    }

    protected override void OnDestroy() => _health.Died -= _fall;
}

namespace Torvik.Combat;

/// <summary>Lets content react to a health without code of its own.</summary>
public sealed class HealthListener : Component
{
    private IHealth? _health;

    /// <summary>Unset, this object.</summary>
    public GameObject? HpObject { get; set; }

    /// <summary>The health changed, also for the better.</summary>
    public Signal OnHit { get; } = [];
    public Signal OnDead { get; } = [];
    public Signal OnFullyHealed { get; } = [];

    protected override void OnCreate()
    {
        _health = (HpObject ?? GameObject).Need<IHealth>();
        _health.Died += OnDied;
        _health.ValueChanged += OnHit.Raise;
        _health.FullyHealed += OnFullyHealed.Raise;
    }

    protected override void OnDestroy()
    {
        _health!.Died -= OnDied;
        _health.ValueChanged -= OnHit.Raise;
        _health.FullyHealed -= OnFullyHealed.Raise;
    }

    private void OnDied(IHealth health) => OnDead.Raise();
}

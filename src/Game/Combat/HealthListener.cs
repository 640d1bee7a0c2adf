namespace Torvik.Combat;

/// <summary>Lets content react to a health without code of its own.</summary>
public sealed class HealthListener : Component
{
    private IHealth? _health;
    private bool _isLow;

    /// <summary>The object with the health; null for its own.</summary>
    public GameObject? HpObject { get; set; }

    /// <summary>The part of the full health from which on it counts as low, from 0 to 1.</summary>
    public float Low { get; set; }

    /// <summary>Raised when the health has become low. It is raised again only after the health was higher.</summary>
    public Signal OnLow { get; } = [];

    /// <summary>Raised when the health is no longer low, also because a new life has begun.</summary>
    public Signal OnRecovered { get; } = [];

    /// <summary>Raised when the health has changed, also when it has grown.</summary>
    public Signal OnHit { get; } = [];
    public Signal OnDead { get; } = [];
    public Signal OnFullyHealed { get; } = [];

    protected override void OnCreate()
    {
        _health = (HpObject ?? GameObject).Need<IHealth>();
        _health.Died += OnDied;
        _health.ValueChanged += OnHit.Raise;
        _health.FullyHealed += OnFullyHealed.Raise;
        _health.ValueChanged += Compare;
        // A new life begins with a new full health, and reports no other change.
        _health.MaxValueChanged += Compare;
    }

    protected override void OnDestroy()
    {
        _health!.Died -= OnDied;
        _health.ValueChanged -= OnHit.Raise;
        _health.FullyHealed -= OnFullyHealed.Raise;
        _health.ValueChanged -= Compare;
        _health.MaxValueChanged -= Compare;
    }

    private void Compare()
    {
        var wasLow = _isLow;
        _isLow = _health!.Percent <= Low;
        if (_isLow != wasLow)
            (_isLow ? OnLow : OnRecovered).Raise();
    }

    private void OnDied(IHealth health) => OnDead.Raise();
}

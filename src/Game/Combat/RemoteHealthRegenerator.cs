namespace Torvik.Combat;

/// <summary>
/// Heals a character that isn't attacked: after a whole cycle without a hit, and with each further cycle.
/// </summary>
public sealed class RemoteHealthRegenerator : Component, IHealthRegenerator
{
    private LegacyHealth _health = null!;
    private float _currentCycleTimeLeft;
    private bool _isTurnedOff;

    /// <summary>Seconds of one cycle.</summary>
    public required FloatRemoteValue CycleDuration { get; init; }

    /// <summary>The part of the full health that comes back in each cycle, from 0 to 1.</summary>
    public required FloatRemoteValue RegeneratePercentPerCycle { get; init; }

    /// <summary>An amount of health that comes back in addition to that part; null for none.</summary>
    public IntRemoteValue? RegenerateAmountPerCycle { get; init; }

    /// <summary>Raised when it has healed, for sounds and pictures.</summary>
    public Signal OnRegenerated { get; } = [];

    private int AmountPerCycle =>
        _health.PercentToValue(RegeneratePercentPerCycle.Value) + (RegenerateAmountPerCycle?.Value ?? 0);

    public void SkipTime(int time) => Heal(CycleDuration.Value > 0 ? (int)(time / CycleDuration.Value) : 0);

    public void Pause() => Enabled = false;

    public void Resume() => Enabled = true;

    public void TurnOff(bool value) => _isTurnedOff = value;

    protected override void OnCreate() => _health = Need<LegacyHealth>();

    protected override void OnEnable()
    {
        _health.HealthChangedWithAmount += OnChanged;
        RestartCycle();
    }

    protected override void OnDisable() => _health.HealthChangedWithAmount -= OnChanged;

    protected override void OnFrame()
    {
        if (_isTurnedOff)
            return;
        _currentCycleTimeLeft -= Time.Delta;
        if (_currentCycleTimeLeft > 0 || _health.IsFull || _health.IsDead)
            return;

        RestartCycle();
        Heal(cycles: 1);
    }

    private void Heal(int cycles)
    {
        var amount = (int)Math.Min(_health.MissingValue, (long)AmountPerCycle * cycles);
        if (amount <= 0 || _health.IsDead)
            return;

        _health.Add(amount);
        DamageText.Of(-amount, isCritical: false, _health.DamageLook).Show(Transform, _health.BarOffset);
        OnRegenerated.Raise();
    }

    private void OnChanged(int change)
    {
        if (change < 0)
            RestartCycle();
    }

    private void RestartCycle() => _currentCycleTimeLeft = CycleDuration.Value;
}

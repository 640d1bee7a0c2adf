namespace Torvik.Combat;

/// <summary>
/// A health without anything else: a bar, numbers, hits and detection are left to components beside it.
/// </summary>
public sealed class Health : Component, IHealth
{
    /// <summary>The health at first, which is also the full health.</summary>
    public int InitHealth { get; init; } = 100;

    [Runtime]
    public int MaxValue { get; private set; }

    [Runtime]
    public int CurrentValue { get; private set; }

    public bool IsDead => CurrentValue < 1;
    public float Percent => (float)CurrentValue / MaxValue;
    public bool IsFull => CurrentValue == MaxValue;
    public int MissingValue => MaxValue - CurrentValue;

    /// <summary>Raised by every change that leaves no health, also if it was dead before.</summary>
    public event Action<IHealth>? Died;
    public event Action? ValueChanged;
    public event Action? MaxValueChanged;
    public event Action<int>? HealthChangedWithAmount;
    public event Action? BeforeFullyHealed;
    public event Action? FullyHealed;

    public void Add(int amount)
    {
        CurrentValue = Math.Min(CurrentValue + amount, MaxValue);
        HealthChangedWithAmount?.Invoke(amount);
        ValueChanged?.Invoke();
        if (CurrentValue <= 0)
            Died?.Invoke(this);
    }

    public void AddImmediately(int value, GameObject? author = null) => Add(value);

    public void AddEffect(EffectInfo effect) => Get<EffectsHandler>()?.TryAddEffect(effect);

    public void HealFully()
    {
        BeforeFullyHealed?.Invoke();
        Add(MissingValue);
        FullyHealed?.Invoke();
    }

    public void Kill() => Add(-CurrentValue);

    public void SetPercent(float percent) => Add((int)(MaxValue * percent) - CurrentValue);

    public void SetMaxHealth(int value)
    {
        MaxValue = value;
        CurrentValue = Math.Min(CurrentValue, value);
        MaxValueChanged?.Invoke();
    }

    public void Setup(int maxValue, int currentValue)
    {
        (MaxValue, CurrentValue) = (maxValue, currentValue);
        MaxValueChanged?.Invoke();
    }

    public void SetupWithPercentage(int maxValue, float currentPercent)
    {
        (MaxValue, CurrentValue) = (maxValue, (int)(maxValue * currentPercent));
        ValueChanged?.Invoke();
        MaxValueChanged?.Invoke();
    }

    /// <summary>Does nothing: its bar has no level.</summary>
    public void SetLevel(int level) { }

    protected override void OnCreate() => MaxValue = CurrentValue = InitHealth;
}

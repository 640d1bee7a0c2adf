/*
 * Keeps a current and a maximum value for tests that need an IHealth. Healing, killing and setting
 * a percentage all work out a difference and pass it to Add, which changes the value and raises
 * the events. Setup writes both values directly and raises none.
 */
using Torvik.Combat;

namespace Torvik.Content.Tests;

/// <summary>Health without hits, armour and bars.</summary>
public sealed class TestHealth : Component, IHealth
{
    public int MaxValue { get; private set; } = 100;
    public int CurrentValue { get; private set; } = 100;
    public bool IsDead => CurrentValue < 1;
    public float Percent => CurrentValue / (float)MaxValue;
    public bool IsFull => CurrentValue == MaxValue;
    public int MissingValue => MaxValue - CurrentValue;

    public event Action<IHealth>? Died;
    public event Action? ValueChanged;
    public event Action? MaxValueChanged;
    public event Action<int>? HealthChangedWithAmount;
    public event Action? BeforeFullyHealed;
    public event Action? FullyHealed;

    public void Setup(int maxValue, int currentValue) => (MaxValue, CurrentValue) = (maxValue, currentValue);

    /// <summary>
    /// Takes a fraction and cuts off the rest: 50 at .25 gives 12.
    /// </summary>
    public void SetupWithPercentage(int maxValue, float currentPercent) =>
        Setup(maxValue, (int)(maxValue * currentPercent));

    public void SetLevel(int level) { }

    public void AddImmediately(int value) => Add(value);

    /// <summary>
    /// At 80 of 100, a percent of .5 becomes 50 - 80 = -30.
    /// </summary>
    public void SetPercent(float percent) => Add((int)(MaxValue * percent) - CurrentValue);

    public void SetMaxHealth(int value)
    {
        MaxValue = value;
        MaxValueChanged?.Invoke();
    }

    public void Kill() => Add(-CurrentValue);

    public void HealFully()
    {
        BeforeFullyHealed?.Invoke();
        Add(MissingValue);
        FullyHealed?.Invoke();
    }

    /// <summary>
    /// Counts in hundredths, unlike SetPercent: 25 adds a quarter of the maximum.
    /// </summary>
    public void HealPercent(float percent) => Add((int)(MaxValue * percent / 100));

    /// <summary>
    /// The value changes before the events, so handlers read the new one; Died comes last.
    /// </summary>
    public void Add(int amount)
    {
        CurrentValue += amount;
        HealthChangedWithAmount?.Invoke(amount);
        ValueChanged?.Invoke();
        if (IsDead)
            Died?.Invoke(this);
    }
}

namespace Torvik.Combat;

public interface IHealth
{
    int MaxValue { get; }

    /// <summary>May fall below zero.</summary>
    int CurrentValue { get; }

    bool IsDead { get; }

    /// <summary>0 to 1 in health's ordinary range.</summary>
    float Percent { get; }
    bool IsFull { get; }
    int MissingValue { get; }

    event Action<IHealth>? Died;
    event Action? ValueChanged;
    event Action? MaxValueChanged;
    event Action<int>? HealthChangedWithAmount;
    event Action? FullyHealed;

    void Setup(int maxValue, int currentValue);
    void SetPercent(float percent);
    void SetMaxHealth(int value);
    void Kill();
    void HealFully();

    /// <param name="percent">0 to 100, of the full health.</param>
    void HealPercent(float percent);

    /// <summary>Negative is damage; block and armour don't count here.</summary>
    void Add(int amount);
}

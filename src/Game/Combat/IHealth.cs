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
    event Action? BeforeFullyHealed;
    event Action? FullyHealed;

    void Setup(int maxValue, int currentValue);

    /// <summary>The current value becomes a part of the full one; 0 to 1.</summary>
    void SetupWithPercentage(int maxValue, float currentPercent);
    void SetPercent(float percent);
    void SetMaxHealth(int value);
    void Kill();
    void HealFully();

    /// <summary>Negative is damage; block and armour don't count here.</summary>
    void Add(int amount);

    /// <summary>The damage of timed effects: shown as a number of its own, and never a revival.</summary>
    /// <param name="author">Whoever is to blame for it.</param>
    void AddImmediately(int value, GameObject? author = null);

    /// <summary>Puts a timed effect on the character, if it can take effects.</summary>
    void AddEffect(EffectInfo effect);

    /// <summary>The level that the health bar shows; -1 for none.</summary>
    void SetLevel(int level);
}

namespace Torvik.Combat;

public interface IHealth
{
    int MaxValue { get; }

    /// <summary>The health that is left. It may be below zero.</summary>
    int CurrentValue { get; }

    bool IsDead { get; }

    /// <summary>The part of the full health that is left, usually from 0 to 1.</summary>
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

    /// <summary>Sets the full health and the part of it that is left, from 0 to 1.</summary>
    void SetupWithPercentage(int maxValue, float currentPercent);
    void SetPercent(float percent);
    void SetMaxHealth(int value);
    void Kill();
    void HealFully();

    /// <summary>Changes the health by an amount; a negative one is damage. Block and armour don't count here.</summary>
    void Add(int amount);

    /// <summary>
    /// Applies the damage of timed effects. It is shown as a number of its own, and never revives anybody.
    /// </summary>
    /// <param name="author">The character to blame for it.</param>
    void AddImmediately(int value, GameObject? author = null);

    /// <summary>Puts a timed effect on the character, if it can take effects.</summary>
    void AddEffect(EffectInfo effect);

    /// <summary>The level that the health bar shows; -1 for none.</summary>
    void SetLevel(int level);
}

namespace Torvik.Economy;

/// <summary>Fills by itself up to its capacity, also while the game is closed.</summary>
public sealed class EnergyNode : ConfigAssetWithId
{
    private IDataProperty<int>? _value;
    private IDataProperty<DateTime>? _nextRestoreTime;

    public IntRemoteValue StartValue { get; set; } = new("");
    public IntRemoteValue Capacity { get; set; } = new("");

    /// <summary>Seconds for one refill.</summary>
    public IntRemoteValue Seconds { get; set; } = new("");

    public IntRemoteValue ValuePerCycle { get; set; } = new("", 1);

    /// <summary>Raised when the amount was changed, or a refill was noticed.</summary>
    public event Action? Changed;

    public int Value
    {
        get
        {
            Refresh();
            return Saved.Value;
        }
    }

    public bool IsFull => Value >= Capacity.Value;

    /// <summary>The time until the next refill; it means nothing while the energy is full.</summary>
    public TimeSpan TimeLeftToRestore => NextRestoreTime.Value - ServerTimeGetter.BestNow;

    private IDataProperty<int> Saved =>
        _value ??= DataSaveManager.Instance.GetProperty($"energy_{Id}_value", StartValue.Value);

    private IDataProperty<DateTime> NextRestoreTime =>
        _nextRestoreTime ??= DataSaveManager.Instance.GetDateTimeProperty($"energy_{Id}_next_restore_time");

    private TimeSpan Cycle => TimeSpan.FromSeconds(Math.Max(1, Seconds.Value));

    /// <summary>Sets the amount, at most to the capacity.</summary>
    public void SetValue(int value) => Add(Math.Clamp(value, 0, Capacity.Value) - Value);

    /// <summary>Takes some of the energy.</summary>
    public void Spend(int value) => Add(-value);

    /// <summary>Adds to the energy. A gift may bring more than the capacity.</summary>
    public void Add(int value)
    {
        // No time was counted while it was full.
        if (IsFull)
            NextRestoreTime.Value = ServerTimeGetter.BestNow + Cycle;
        Saved.Value = (int)Math.Clamp((long)Value + value, 0, int.MaxValue);
        Changed?.Invoke();
    }

    /// <summary>Adds the refills since the last call.</summary>
    private void Refresh()
    {
        if (Saved.Value >= Capacity.Value)
            return;

        // The first cycle begins with the first call. A clock that was set back must not stop it for years.
        if (NextRestoreTime.Value == default || TimeLeftToRestore > Cycle)
            NextRestoreTime.Value = ServerTimeGetter.BestNow + Cycle;
        if (TimeLeftToRestore > TimeSpan.Zero)
            return;

        var cycles = 1 + (long)(-TimeLeftToRestore / Cycle);
        DataSaveManager.Instance.Together(() =>
        {
            // The part of the present cycle that has already passed counts.
            NextRestoreTime.Value += Cycle * cycles;
            Saved.Value = (int)Math.Min(Capacity.Value, Saved.Value + cycles * ValuePerCycle.Value);
        });
        Changed?.Invoke();
    }
}

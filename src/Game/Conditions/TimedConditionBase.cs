namespace Torvik.Conditions;

/// <summary>Met except for a while after each use, whatever players do to their clock.</summary>
public abstract class TimedConditionBase : Condition
{
    private IDataProperty<DateTime>? _restoreTime;
    private Routine? _wait;

    /// <summary>What the end of the wait is saved by; conditions with one id wait together.</summary>
    public string Id { get; set; } = "timed_condition";

    /// <summary>Seconds that a use takes it away for.</summary>
    public abstract int TimeToRestore { get; }

    public override event Action ValueChanged
    {
        add
        {
            base.ValueChanged += value;
            AwaitEnd();
        }
        remove => base.ValueChanged -= value;
    }

    public override bool IsMet => Remaining == TimeSpan.Zero;

    /// <summary>Zero once it is met.</summary>
    public TimeSpan Remaining => ServerTimeGetter.LeftUntil(RestoreTime.Value, TimeToRestore);

    // The trusted time may still be on its way; the year 1 would end every wait at once.
    private static DateTime Now => ServerTimeGetter.BestNow;

    private IDataProperty<DateTime> RestoreTime => _restoreTime ??= DataSaveManager.Instance.GetDateTimeProperty(Id);

    public void Use()
    {
        RestoreTime.Value = Now.AddSeconds(TimeToRestore);
        OnChanged();
        AwaitEnd();
    }

    public void ResetTimer()
    {
        RestoreTime.Value = Now;
        OnChanged();
    }

    /// <summary>Whoever listens hears of the end of the wait, too.</summary>
    private void AwaitEnd()
    {
        _wait?.Stop();
        if (!IsMet)
            _wait = Game.Current.Routines.Later((float)Remaining.TotalSeconds, End, real: true);
    }

    private void End()
    {
        if (IsMet)
            OnChanged();
        else
            AwaitEnd();
    }
}

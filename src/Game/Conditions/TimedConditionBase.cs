namespace Torvik.Conditions;

/// <summary>A condition that is met except for a while after each use, whatever players do to their clock.</summary>
public abstract class TimedConditionBase : Condition
{
    private IDataProperty<DateTime>? _restoreTime;
    private Routine? _wait;

    /// <summary>The id under which the end of the pause is saved; conditions with one id share it.</summary>
    public string Id { get; set; } = "timed_condition";

    /// <summary>Seconds after a use for which it isn't met.</summary>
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

    /// <summary>The time until it is met; zero once it is.</summary>
    public TimeSpan Remaining => ServerTimeGetter.LeftUntil(RestoreTime.Value, TimeToRestore);

    // The trusted time may not be known yet. If that counted as the year 1, every pause would end at once.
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

    /// <summary>Raises an event at the end of the pause, too.</summary>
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

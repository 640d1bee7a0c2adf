namespace Engine;

/// <summary>Something that stays locked as long as there is a reason for it.</summary>
public sealed class LockSet
{
    private readonly Clock _clock = Game.Current.Clock;
    private readonly Dictionary<object, double> _ends = [];

    public bool IsLocked => _ends.Count > 0;

    /// <summary>Raised with the new state when the first reason comes and when the last one goes.</summary>
    public event Action<bool>? Changed;

    /// <summary>Locks it for a reason. The same reason counts only once, however often it is given.</summary>
    public void Lock(object reason) => Lock(reason, double.PositiveInfinity);

    /// <summary>Locks it for some seconds of real time, so a paused game gets its input back too.</summary>
    public void LockFor(object reason, float seconds)
    {
        Lock(reason, _clock.RealNow + seconds);
        _clock.CreateTimer(_ => EndDue(reason), null, TimeSpan.FromSeconds(seconds), Timeout.InfiniteTimeSpan);
    }

    public void Unlock(object reason)
    {
        if (_ends.Remove(reason) && !IsLocked)
            Changed?.Invoke(false);
    }

    /// <summary>The reasons of all locks.</summary>
    public override string ToString() => string.Join(", ", _ends.Keys);

    private void Lock(object reason, double end)
    {
        var wasLocked = IsLocked;
        _ends[reason] = Math.Max(end, _ends.GetValueOrDefault(reason));
        if (!wasLocked)
            Changed?.Invoke(true);
    }

    private void EndDue(object reason)
    {
        // A later call with the same reason may have moved the end.
        if (_ends.TryGetValue(reason, out var end) && end <= _clock.RealNow + 0.001)
            Unlock(reason);
    }
}

namespace Velmora;

/// <summary>A call that the <see cref="AdvanceUpdateManager"/> makes again and again.</summary>
public sealed class UpdateEntity
{
    private readonly Action _action;
    private readonly int _interval;
    private int _left;

    internal UpdateEntity(Action action, Updates moment, int interval) =>
        (_action, Moment, _interval) = (action, moment, interval);

    internal Updates Moment { get; }
    internal bool IsStopped { get; private set; }

    internal void Stop() => IsStopped = true;

    /// <summary>Makes the call. If it fails, the other calls go on.</summary>
    internal void Tick()
    {
        if (--_left > 0)
            return;
        _left = _interval;
        try
        {
            _action();
        }
        catch (Exception error)
        {
            Game.Current.Report(error, _action.Target);
        }
    }
}

namespace Torvik.Cameras;

/// <summary>
/// Lets the timeline beside it wait for a talk: a signal freezes it, the end of the talk lets it go on. Whoever has answered
/// before the signal comes waits for nothing.
/// </summary>
public sealed class TimelineSpeedManager : Component
{
    private TimelinePlayer _timeline = null!;
    private bool _freezeInvoked;
    private bool _unfreezeInvoked;

    public void FreezeTimeline()
    {
        if (!_unfreezeInvoked)
            _timeline.Speed = 0;
        (_freezeInvoked, _unfreezeInvoked) = (!_unfreezeInvoked, false);
    }

    public void UnfreezeTimeline()
    {
        if (_freezeInvoked)
            _timeline.Speed = 1;
        (_freezeInvoked, _unfreezeInvoked) = (false, !_freezeInvoked);
    }

    protected override void OnCreate()
    {
        _timeline = Need<TimelinePlayer>();
        _timeline.Stopped += Forget;
    }

    protected override void OnDestroy() => _timeline.Stopped -= Forget;

    private void Forget() => (_freezeInvoked, _unfreezeInvoked) = (false, false);
}

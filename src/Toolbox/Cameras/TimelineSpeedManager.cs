namespace Torvik.Cameras;

/// <summary>
/// Lets the timeline on its object wait for a talk: a signal freezes it, and the end of the talk lets it go on. If the
/// talk has ended before the signal comes, the timeline doesn't wait.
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

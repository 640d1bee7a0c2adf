using Torvik.Ui;

namespace Torvik.Performance;

/// <summary>
/// In modes whose screen covers the world, the world is not drawn and the screen moves as smoothly as it can. The world
/// goes a second late, so the last of it is seen while the screen comes in.
/// </summary>
public sealed class UIOnStateFrameRateChange : Component
{
    private const float TimeToCover = 1;

    private bool _isCovered;
    private float _timeToCover;

    public required UiAnimState[] SmoothStates { get; init; }

    protected override void OnCreate()
    {
        Enabled = false;
        UiAnimStateMachine.StateChanged += OnStateChanged;
    }

    protected override void OnDestroy()
    {
        UiAnimStateMachine.StateChanged -= OnStateChanged;
        Display.Current.World.Unlock(this);
    }

    protected override void OnFrame()
    {
        _timeToCover -= Time.RealDelta;
        if (_timeToCover > 0)
            return;
        Display.Current.World.Lock(this);
        Enabled = false;
    }

    private void OnStateChanged(UiAnimState? state)
    {
        var isCovered = UiAnimStateToggler.Contains(SmoothStates, state);
        if (isCovered == _isCovered)
            return;

        (_isCovered, _timeToCover) = (isCovered, TimeToCover);
        Enabled = isCovered;
        if (isCovered)
        {
            PerformanceController.Instance.SetFrameRate60();
            return;
        }
        Display.Current.World.Unlock(this);
        PerformanceController.Instance.ResetFrameRate();
    }
}

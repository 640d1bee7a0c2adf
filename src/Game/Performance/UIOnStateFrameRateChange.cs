using Torvik.Ui;

namespace Torvik.Performance;

/// <summary>
/// Stops drawing the world in modes whose screen covers it, so that the screen moves as smoothly as possible. It does
/// so a second late, because the world can still be seen while the screen comes in.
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

using Torvik.Performance;

namespace Torvik.Ui;

/// <summary>
/// In modes whose screen covers the world, the world is not drawn and the screen moves as smoothly as it can. The world
/// goes a second late, so the last of it is seen while the screen comes in.
/// </summary>
public sealed class UIOnStateFrameRateChange : Component
{
    private const float TimeToCover = 1;

    private SmoothState _state = SmoothState.Smooth;
    private bool _showsWorld;
    private float _timeToToggle;

    private enum SmoothState
    {
        Smooth,
        Normal,
    }

    public UiAnimState[] SmoothStates { get; set; } = [];

    protected override void OnCreate()
    {
        Enabled = false;
        UiAnimStateMachine.StateChanged += OnStateChanged;
    }

    protected override void OnDestroy() => UiAnimStateMachine.StateChanged -= OnStateChanged;

    protected override void OnFrame()
    {
        _timeToToggle -= Time.Delta;
        if (_timeToToggle > 0)
            return;
        Display.Current.ShowsWorld = _showsWorld;
        Enabled = false;
    }

    private void OnStateChanged(UiAnimState? state)
    {
        var wanted = UiAnimStateToggler.Contains(SmoothStates, state) ? SmoothState.Smooth : SmoothState.Normal;
        if (wanted == _state)
            return;

        _state = wanted;
        _showsWorld = wanted == SmoothState.Normal;
        _timeToToggle = _showsWorld ? 0 : TimeToCover;
        Enabled = true;
        if (_showsWorld)
            PerformanceController.Instance.ResetFrameRate();
        else
            PerformanceController.Instance.SetFrameRate60();
    }
}

using Orlith.TesterGUI;

namespace Torvik.Cameras;

/// <summary>Chooses what the camera shows, for good or for a while.</summary>
public sealed class CameraStateManager : MonoSingleton<CameraStateManager>
{
    private readonly List<StateShot> _shots = [];
    private Routine? _timedChange;

    /// <summary>The present state, at first that with which the scene begins.</summary>
    public CameraState State { get; set; }

    /// <summary>The state before the present one.</summary>
    [Runtime]
    [DisableEdit]
    public CameraState LastState { get; private set; }

    public event Action<CameraState>? Changed;

    public void ChangeState(CameraState newState)
    {
        if (newState != State)
            (LastState, State) = (State, newState);
        ShowLive();
        Changed?.Invoke(newState);
    }

    /// <summary>
    /// Shows a state for a while, and then the last one again, unless another timed change has begun by then.
    /// </summary>
    public void ChangeForTime(CameraState newState, float duration) => ChangeForTime(newState, duration, null);

    public void ChangeForTimeWithEnd(CameraState newState, float duration, CameraState endState) =>
        ChangeForTime(newState, duration, endState);

    /// <summary>Shows the second state if the first is shown, otherwise the first.</summary>
    public void Toggle(CameraState first, CameraState other) => ChangeState(State == first ? other : first);

    internal void Register(StateShot shot)
    {
        _shots.Add(shot);
        ShowLive();
    }

    internal void Unregister(StateShot shot) => _shots.Remove(shot);

    private void ChangeForTime(CameraState newState, float duration, CameraState? endState)
    {
        _timedChange?.Stop();
        _timedChange = Run(Show(newState, duration, endState));
    }

    private IEnumerator<Wait> Show(CameraState state, float duration, CameraState? endState)
    {
        ChangeState(state);
        for (var elapsed = 0f; elapsed < duration; elapsed += Time.Delta)
            yield return Wait.Frame;
        ChangeState(endState ?? LastState);
    }

    // With a state that has no camera, the picture stays as it is.
    private void ShowLive()
    {
        if (!_shots.Exists(shot => shot.State == State))
            return;
        foreach (var shot in _shots)
            shot.SetLive(shot.State == State);
    }
}

/*
 * Counts how long enough fingers rest on the screen and then switches the mode, after a prompt for
 * the code where one is needed. All switching goes through SetDevMode, which shows or hides the
 * window, sets the DeveloperModeTarget objects and raises the event last. The window itself is the
 * state: the mode is on while it exists.
 */
using Orlith.TesterGUI;

namespace Velmora.DevMode;

/// <summary>
/// The hidden developer mode. Four fingers that rest on the screen for five seconds switch it on and off. Players need
/// an access code that only the remote values know; developers need none.
/// </summary>
public sealed class DevModeManager : MonoBehaviourSingleton<DevModeManager>
{
    private const float GestureHoldDuration = 5;
    private const int MinTouchCount = 4;

    private readonly StringRemoteValue _accessCode = new("dev_mode_code");
    private DebugMethodWindow? _window;
    private float _held;

    public event Action<bool>? OnDevModeToggled;

    public bool IsDevModeActive => _window != null;

    public void SetDevMode(bool active)
    {
        if (active == IsDevModeActive)
            return;
        if (_window != null)
            Overlays.Current.Hide(_window);
        _window = active ? new DebugMethodWindow() : null;
        if (_window != null)
            Overlays.Current.Show(_window);
        // Targets that are switched off must be found too, or they could never be switched on
        // again.
        foreach (var target in Game.Current.Scenes.FindAll<DeveloperModeTarget>(inactive: true))
            target.GameObject.Active = active;
        OnDevModeToggled?.Invoke(active);
    }

    protected override void OnFrame()
    {
        var fingers = 0;
        foreach (var touch in InputState.Current.Touches)
            if (touch.IsDown)
                fingers++;
        // A single frame with fewer fingers starts the count anew.
        _held = fingers >= MinTouchCount ? _held + Time.RealDelta : 0;
        if (_held < GestureHoldDuration)
            return;

        // Otherwise fingers that stay down would switch again on the next frame.
        _held = 0;
        if (IsDevModeActive)
            SetDevMode(false);
        else if (TesterAccess.IsOpen)
            SetDevMode(true);
        else if (_accessCode.Value.Length > 0)
            PasswordPrompt.Show("Developer Mode", IsAccessCode, () => SetDevMode(true));
    }

    protected override void OnFocus(bool focused) => _held = 0;

    private bool IsAccessCode(string typed) => typed.Equals(_accessCode.Value, StringComparison.OrdinalIgnoreCase);
}

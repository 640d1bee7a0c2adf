namespace Orlith;

/// <summary>Hears the engine's calls for the services.</summary>
internal sealed class HostMonoBehaviour : Component
{
    public event Action? UpdateEvent;
    public event Action? LateUpdateEvent;
    public event Action? DisableEvent;
    public event Action<bool>? ApplicationPauseEvent;
    public event Action<bool>? ApplicationFocusEvent;
    public event Action? ApplicationQuitEvent;

    protected override void OnFrame() => UpdateEvent?.Invoke();

    protected override void OnLateFrame() => LateUpdateEvent?.Invoke();

    protected override void OnDisable() => DisableEvent?.Invoke();

    protected override void OnPause(bool paused) => ApplicationPauseEvent?.Invoke(paused);

    protected override void OnFocus(bool focused) => ApplicationFocusEvent?.Invoke(focused);

    protected override void OnQuit() => ApplicationQuitEvent?.Invoke();
}

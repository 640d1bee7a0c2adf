/*
 * Turns the engine's calls to one component into events, which MonoBehaviourHostService offers to
 * the other services. Each override hands its event to Listeners.Tell, with the flag for pause and
 * focus, and keeps no state, so the engine alone decides when and in which order they come.
 */
namespace Orlith;

/// <summary>Receives the engine's calls for the services.</summary>
internal sealed class HostMonoBehaviour : Component
{
    public event Action? UpdateEvent;
    public event Action? LateUpdateEvent;
    public event Action? DisableEvent;
    public event Action<bool>? ApplicationPauseEvent;
    public event Action<bool>? ApplicationFocusEvent;
    public event Action? ApplicationQuitEvent;

    protected override void OnFrame() => Listeners.Tell(UpdateEvent);

    protected override void OnLateFrame() => Listeners.Tell(LateUpdateEvent);

    protected override void OnDisable() => Listeners.Tell(DisableEvent);

    protected override void OnPause(bool paused) => Listeners.Tell(ApplicationPauseEvent, paused);

    protected override void OnFocus(bool focused) => Listeners.Tell(ApplicationFocusEvent, focused);

    protected override void OnQuit() => Listeners.Tell(ApplicationQuitEvent);
}

/*
 * Offers frame events, routines and delayed calls through one component that stays when scenes
 * change. Initialize adds its object to the active scene and keeps it; Deinitialize destroys it.
 * The events lead straight to those of the component, so subscribing works before Initialize, but
 * routines need the service to run. A delayed call is a routine made by CallAfter and is
 * remembered in _delayed until it is due or cancelled.
 */
namespace Orlith;

/// <summary>Keeps one object through all scenes and passes the frame loop on to the services.</summary>
[RequiredServices]
[FormerlyKnownAs("Orlith.MonoBehaviourHost")]
public sealed class MonoBehaviourHostService : CoreService, IMonoBehaviourHostService
{
    private readonly HostMonoBehaviour _behaviour = new();
    /// <summary>
    /// Delegates are equal if target and method are, so a method can be cancelled by naming it
    /// again, but not by a second lambda with the same body.
    /// </summary>
    private readonly Dictionary<Action, Routine> _delayed = [];

    public event Action Update
    {
        add => _behaviour.UpdateEvent += value;
        remove => _behaviour.UpdateEvent -= value;
    }

    public event Action LateUpdate
    {
        add => _behaviour.LateUpdateEvent += value;
        remove => _behaviour.LateUpdateEvent -= value;
    }

    public event Action Disable
    {
        add => _behaviour.DisableEvent += value;
        remove => _behaviour.DisableEvent -= value;
    }

    public event Action<bool> ApplicationPause
    {
        add => _behaviour.ApplicationPauseEvent += value;
        remove => _behaviour.ApplicationPauseEvent -= value;
    }

    public event Action<bool> ApplicationFocus
    {
        add => _behaviour.ApplicationFocusEvent += value;
        remove => _behaviour.ApplicationFocusEvent -= value;
    }

    public event Action ApplicationQuit
    {
        add => _behaviour.ApplicationQuitEvent += value;
        remove => _behaviour.ApplicationQuitEvent -= value;
    }

    public Routine? StartCoroutine(IEnumerator<Wait> routine, Action? onCompleted = null)
    {
        // Without a running service the routine is not started, and a delayed call is dropped.
        if (!IsInitialized || !_behaviour.Exists())
            return null;
        return _behaviour.Run(onCompleted == null ? routine : Then(routine, onCompleted));
    }

    public void StopCoroutine(Routine? routine) => routine?.Stop();

    public void InvokeAfter(Action callback, float seconds) => Delay(callback, Wait.Seconds(seconds));

    public void InvokeAfterRealtime(Action callback, float seconds) => Delay(callback, Wait.RealSeconds(seconds));

    public void CancelInvokeAfter(Action callback)
    {
        if (_delayed.Remove(callback, out var routine))
            routine.Stop();
        else
            Log.Warning("Could not find delegate. Impossible to cancel invokation.");
    }

    protected override void Initialize()
    {
        var scenes = Game.Current.Scenes;
        scenes.Keep(scenes.Active.Add(new GameObject("MonoBehaviourHost") { _behaviour }));
    }

    protected override void Deinitialize()
    {
        _delayed.Clear();
        if (_behaviour.Exists())
            _behaviour.GameObject.Destroy();
    }

    private void Delay(Action callback, Wait wait)
    {
        // A routine that is already done has made its call and removed its entry; storing it now
        // would leave an entry that nothing removes.
        if (StartCoroutine(CallAfter(wait, callback)) is { IsDone: false } routine)
            _delayed[callback] = routine;
    }

    private IEnumerator<Wait> CallAfter(Wait wait, Action callback)
    {
        yield return wait;
        // Removed before the call, so that a callback which delays itself again doesn't lose its
        // new entry.
        _delayed.Remove(callback);
        callback();
    }

    private static IEnumerator<Wait> Then(IEnumerator<Wait> routine, Action onCompleted)
    {
        // If the outer routine is stopped during this wait, the line below is never reached.
        yield return Wait.For(routine);
        onCompleted();
    }
}

/*
 * Passes the enabling, disabling and destruction of its object on as events, so that other code
 * can follow its life.
 */
namespace Orlith;

/// <summary>Reports what happens to its object.</summary>
public sealed class MonoBehaviourWatcher : Component
{
    public event Action? WasEnabled;
    public event Action? WasDisabled;
    public event Action? WasDestroyed;

    protected override void OnEnable() => WasEnabled?.Invoke();

    protected override void OnDisable() => WasDisabled?.Invoke();

    protected override void OnDestroy() => WasDestroyed?.Invoke();
}

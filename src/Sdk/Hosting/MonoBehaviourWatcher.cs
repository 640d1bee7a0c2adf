namespace Orlith;

/// <summary>Tells others what becomes of the object that it is put on.</summary>
public sealed class MonoBehaviourWatcher : Component
{
    public event Action? WasEnabled;
    public event Action? WasDisabled;
    public event Action? WasDestroyed;

    protected override void OnEnable() => WasEnabled?.Invoke();

    protected override void OnDisable() => WasDisabled?.Invoke();

    protected override void OnDestroy() => WasDestroyed?.Invoke();
}

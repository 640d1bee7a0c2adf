/*
 * Keeps its object in the DetectablesRegistry from enabling to disabling, and after each health
 * change only if it is alive. A separate flag hides it without unregistering it; both paths raise
 * DetectionChanged.
 */
namespace Torvik.Combat;

/// <summary>Lets its object be found while it is alive.</summary>
public sealed class HealthDetectableObject : Component, IDetectable, IMakeUndetectableForWhile
{
    private IHealth _health = null!;
    private bool _isDetectable = true;

    public event Action<IDetectable>? DetectionChanged;

    public bool IsDetectable => GameObject.IsActive && _isDetectable;

    public void ToggleDetectable(bool value)
    {
        _isDetectable = value;
        DetectionChanged?.Invoke(this);
    }

    public void MakeUndetectableForWhile(float seconds) => Hide(seconds).Forget();

    protected override void OnCreate()
    {
        _health = Need<IHealth>();
        _health.ValueChanged += Refresh;
    }

    protected override void OnEnable() => Register(true);

    protected override void OnDisable() => Register(false);

    protected override void OnDestroy() => _health.ValueChanged -= Refresh;

    /// <summary>
    /// The subscription outlasts disabling, so a health change on an inactive object must not
    /// register it again.
    /// </summary>
    private void Refresh() => Register(GameObject.IsActive && !_health.IsDead);

    private void Register(bool isThere)
    {
        if (isThere)
            DetectablesRegistry.Instance.Register(this);
        else
            DetectablesRegistry.Instance.UnRegister(this);
        // Raised even if the registry stays the same, so listeners have to read IsDetectable
        // themselves.
        DetectionChanged?.Invoke(this);
    }

    private async Job Hide(float seconds)
    {
        ToggleDetectable(false);
        await Seconds(seconds);
        ToggleDetectable(true);
    }
}

/*
 * Enters the object in the detectables registry while the component is enabled, which is where
 * FilterDetector looks for it.
 */
namespace Torvik.Combat;

/// <summary>An object that can be found while it is active.</summary>
public sealed class DetectableObject : Component, IDetectable
{
    public event Action<IDetectable>? DetectionChanged;

    public bool IsDetectable => GameObject.IsActive;

    protected override void OnEnable()
    {
        // The registry changes before the event, so a listener that looks there finds the new
        // state.
        DetectablesRegistry.Instance.Register(this);
        DetectionChanged?.Invoke(this);
    }

    protected override void OnDisable()
    {
        DetectablesRegistry.Instance.UnRegister(this);
        DetectionChanged?.Invoke(this);
    }
}

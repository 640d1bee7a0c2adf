namespace Torvik.Places;

/// <summary>Turns towards a target, or back to where it looked at first.</summary>
public sealed class LookAtTarget : Component
{
    private Quaternion _defaultRotation;
    private Transform? _target;

    /// <summary>How fast it turns: about this share of the remaining turn in a second.</summary>
    public float RotationSpeed { get; set; } = 5;

    /// <summary>How much each axis of the way to its target counts. Without the height it stays upright.</summary>
    public Vector3 Axes { get; set; } = new(1, 0, 1);

    public void SetTarget(Transform? target) => _target = target;

    protected override void OnCreate() => _defaultRotation = Transform.Rotation;

    protected override void OnFrame()
    {
        var way = _target.Exists() ? (_target.Position - Transform.Position) * Axes : default;
        var wanted = way == default ? _defaultRotation : Angles.Look(way);
        Transform.Rotation = Quaternion.Slerp(Transform.Rotation, wanted, Math.Min(1, RotationSpeed * Time.Delta));
    }
}

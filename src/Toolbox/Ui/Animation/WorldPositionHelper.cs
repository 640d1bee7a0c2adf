namespace Torvik.Ui;

/// <summary>
/// Switches a <see cref="WorldAnchor"/> on and off. While it is on, the element stays over an object of the world.
/// </summary>
public sealed class WorldPositionHelper : Component
{
    private WorldAnchor? _anchor;

    /// <summary>The parent that the element gets at first; null to keep its own.</summary>
    public Transform? ParentToSet { get; set; }
    public Transform? TargetObject3D { get; set; }

    public void Init(Transform? target = null)
    {
        TargetObject3D = target ?? TargetObject3D;
        if (_anchor is null && ParentToSet is { } parent)
            Transform.SetParent(parent, keepWorld: false);
        _anchor ??= GameObject.Add(new WorldAnchor { Enabled = false });
        _anchor.Target = TargetObject3D;
    }

    public void StartAnim() => Follow(true);

    public void StopAnim() => Follow(false);

    private void Follow(bool isOn)
    {
        Init();
        _anchor!.Enabled = isOn;
    }
}

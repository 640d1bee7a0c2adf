namespace Torvik.Ui;

/// <summary>Switches a <see cref="WorldAnchor"/>: the element is over something in the world while it is told to.</summary>
public sealed class WorldPositionHelper : Component
{
    private WorldAnchor? _anchor;

    /// <summary>Where the element goes first; null leaves it where it is.</summary>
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

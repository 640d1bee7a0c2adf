/*
 * Passes the target's position plus Offset to the DynamicUiElement every late frame, and at once
 * in SetTarget, to place the element on the screen.
 */
namespace Torvik.Ui;

/// <summary>Keeps its object over something that moves in the world: bars, names, badges.</summary>
[Order(WorldAnchor.Turn)]
public class WorldSpaceUIElement : Component
{
    private DynamicUiElement _dynamicUiElement = null!;
    private CanvasGroup _group = null!;
    private GameObject? _firstChild;
    private Transform? _target;

    /// <summary>The offset from the target, in world units.</summary>
    public Vector3 Offset { get; set; }

    public void Show() => Toggle(true);

    public void Hide() => Toggle(false);

    /// <summary>
    /// Switches only the first child, so this component keeps following while its contents are
    /// hidden. Without a child it does nothing.
    /// </summary>
    public void Toggle(bool isShown)
    {
        if (_firstChild.Exists())
            _firstChild.Active = isShown;
    }

    public void SetOpacity(float opacity) => _group.Alpha = opacity;

    public void SetTarget(Transform? target)
    {
        _target = target;
        Follow();
    }

    public void SetOffset(Vector3 offset)
    {
        Offset = offset;
        // Placement is left to the anchors that UpdatePosition sets.
        Rect.Position = default;
    }

    protected override void OnCreate()
    {
        _dynamicUiElement = Need<DynamicUiElement>();
        _group = Need<CanvasGroup>();
        _firstChild = GameObject.FirstOrDefault();
    }

    protected override void OnLateFrame() => Follow();

    private void Follow()
    {
        // Once the target is gone, the element stays at its last place.
        if (_target.Exists())
            _dynamicUiElement.UpdatePosition(_target.Position + Offset);
    }
}

namespace Torvik.DevTools.Testing;

/// <summary>A body that can be dragged over the ground, also from behind other objects.</summary>
public sealed class DragByMouse : Component
{
    private const string GroundTag = "CaveGround";

    private readonly List<RayHit> _hits = [];
    private Rigidbody _body = null!;

    /// <summary>The offset from the ground to the body.</summary>
    public Vector3 Offset { get; set; }

    [Runtime]
    public bool Dragging { get; private set; }

    protected override void OnStart() => _body = Need<Rigidbody>();

    protected override void OnFrame()
    {
        var pointer = InputState.Current.Pointer;
        Dragging &= pointer.IsDown;
        if (Camera.Main is not { } camera || !Dragging && !pointer.WasPressed)
            return;

        var (from, direction) = camera.ScreenRay(pointer.Position);
        Game.Current.Physics.RayAll(from, direction, _hits);
        Dragging |= _hits.Exists(hit => hit.Collider.GameObject == GameObject);
        if (!Dragging)
            return;
        foreach (var hit in _hits)
            if (hit.Tag == GroundTag)
                _body.Teleport(hit.Point + Offset);
    }
}

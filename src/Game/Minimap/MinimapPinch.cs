using Torvik.Cameras;

namespace Torvik.Minimap;

/// <summary>
/// Lets the player drag the map and zoom with two fingers or the wheel, if the remote configuration allows it. It
/// belongs beside its <see cref="MapShot"/>.
/// </summary>
public sealed class MinimapPinch : Component
{
    /// <summary>
    /// The highest zoom in one frame. If two fingers part faster than this, they are not the same two fingers.
    /// </summary>
    private const float MostZoomInFrame = 10;
    private const float ZoomOfWheel = 1.2f;

    private readonly BoolRemoteValue _usePinch = new("use_minimap_pinch");
    private MapShot _shot = null!;

    protected override void OnCreate() => _shot = Need<MapShot>();

    protected override void OnFrame()
    {
        if (CameraStateManager.Instance is not { State: CameraState.Minimap })
            _shot.Reset();
        else if (MinimapUi.InMinimapView && _usePinch.Value && Camera.Main is { } camera)
            Follow(camera);
    }

    private void Follow(Camera camera)
    {
        var input = InputState.Current;
        var touches = input.Touches;
        if (touches.Count > 0 && touches[0].Phase == TouchPhase.Moved)
            Drag(camera, touches[0]);
        if (touches.Count > 1)
            Pinch(camera, touches[0], touches[1]);
        if (input.Scroll.Y != 0)
            Zoom(FindGround(camera, input.Pointer.Position), MathF.Pow(ZoomOfWheel, input.Scroll.Y));
    }

    private void Drag(Camera camera, Touch touch)
    {
        if (
            FindGround(camera, touch.Position - touch.Delta) is { } before
            && FindGround(camera, touch.Position) is { } now
        )
            _shot.Move(before - now);
    }

    private void Pinch(Camera camera, Touch first, Touch second)
    {
        var before = Vector2.Distance(first.Position - first.Delta, second.Position - second.Delta);
        Zoom(FindGround(camera, first.Position), Vector2.Distance(first.Position, second.Position) / before);
    }

    private void Zoom(Vector3? place, float factor)
    {
        if (place is { } fixedPlace && factor is > 0 and < MostZoomInFrame)
            _shot.ZoomInto(fixedPlace, factor);
    }

    /// <summary>The place of the map under a pixel; null if there is none.</summary>
    private Vector3? FindGround(Camera camera, Vector2 pixel)
    {
        var (from, direction) = camera.ScreenRay(pixel);
        var way = (_shot.Ground - from.Y) / direction.Y;
        return way > 0 ? from + direction * way : null;
    }
}

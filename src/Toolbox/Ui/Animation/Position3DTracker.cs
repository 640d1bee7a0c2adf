using Torvik.Cameras;

namespace Torvik.Ui;

/// <summary>
/// Keeps an element in the middle of the main canvas over an object that the game's camera sees. No screen uses it: a
/// <see cref="WorldAnchor"/> works on every canvas, and hides the element when the object is behind the camera.
/// </summary>
public sealed class Position3DTracker : Component
{
    public Transform? Target3D { get; set; }

    protected override void OnFrame() => Rect.Position = GamePlayCamera.Instance?.ScreenPos(Target3D) ?? default;
}

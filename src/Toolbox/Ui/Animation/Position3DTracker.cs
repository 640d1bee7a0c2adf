using Torvik.Cameras;

namespace Torvik.Ui;

/// <summary>
/// Keeps an element in the middle of the main canvas over something that the camera of the game sees. No screen has one: a
/// <see cref="WorldAnchor"/> does it on every canvas, and hides what lies behind the camera.
/// </summary>
public sealed class Position3DTracker : Component
{
    public Transform? Target3D { get; set; }

    protected override void OnFrame() => Rect.Position = GamePlayCamera.Instance?.ScreenPos(Target3D) ?? default;
}

using Torvik.Ui;

namespace Torvik.Cameras;

/// <summary>
/// The camera that draws the world. It finds the places on the screen where points of the world are seen, and can fly
/// to a place.
/// </summary>
public sealed class GamePlayCamera : MonoSingleton<GamePlayCamera>
{
    private const float LookDistance = 10;
    private const int ShotPriority = 1000;

    private VirtualCamera? _shot;
    private Action? _onAnimationCompleted;
    private (Vector3 At, Vector3 Look) _start;
    private (Vector3 At, Vector3 Look) _end;
    private float _elapsed;
    private float _duration;

    public Camera Camera { get; private set; } = null!;

    [Runtime]
    public bool IsAnimating { get; private set; }

    /// <summary>
    /// The direction in the world that corresponds to ten pixels up on the screen, at a distance of ten units.
    /// </summary>
    public Vector3 WorldUp
    {
        get
        {
            var pixels = 10 / Display.Current.Pixels.Y;
            return Camera.ToWorld(new(0, pixels, 10)) - Camera.ToWorld(new(0, 0, 10));
        }
    }

    /// <summary>The place of a point from the middle of the main canvas, with y up.</summary>
    public Vector2 ScreenPos(Vector3 world)
    {
        var seen = Camera.ToScreen(world);
        return MainCanvas.Instance?.Rect.FromScreen(new(seen.X, seen.Y)) ?? default;
    }

    public Vector2 ScreenPos(Transform? place) => place.Exists() ? ScreenPos(place.Position) : default;

    /// <summary>Turns pixels of the window into units of the main canvas, both from the lower left corner.</summary>
    public Vector2 TransformScreenPos(float x, float y) =>
        new Vector2(x, y) / Display.Current.Pixels * (MainCanvas.Instance?.Rect.Size ?? default);

    /// <summary>The place of a point in the picture, 0 to 1 from the lower left corner, and its distance.</summary>
    public Vector3 ViewPortScreen(Vector3 world) => Camera.ToViewport(world);

    /// <param name="seen">A result of <see cref="ViewPortScreen"/>.</param>
    /// <returns>The place from the middle of the main canvas.</returns>
    public Vector3 ViewportToCanvasPosition(Vector3 seen) =>
        new((new Vector2(seen.X, seen.Y) - new Vector2(.5f)) * (MainCanvas.Instance?.Rect.Size ?? default), 0);

    /// <summary>Flies to a place while it looks at a point; then the usual cameras go on.</summary>
    /// <param name="endPosition">The place where the camera arrives.</param>
    /// <param name="endLookPosition">The point at which it looks there.</param>
    /// <param name="duration">
    /// The seconds of the flight; with 0 or less nothing is seen, and only the callback is called.
    /// </param>
    /// <param name="onCompleted">Called at the end, but not if the flight is stopped.</param>
    public void PlayAnimation(Vector3 endPosition, Vector3 endLookPosition, float duration, Action? onCompleted = null)
    {
        _onAnimationCompleted = onCompleted;
        if (duration <= 0)
        {
            Complete();
            return;
        }
        _start = (Transform.Position, Transform.Position + Transform.Forward * LookDistance);
        _end = (endPosition, endLookPosition);
        (_elapsed, _duration) = (0, duration);
        IsAnimating = true;
        Show(0);
    }

    public void StopAnimation() => End();

    protected override void OnCreate()
    {
        base.OnCreate();
        Camera = Need<Camera>();
    }

    protected override void OnFrame()
    {
        if (!IsAnimating)
            return;

        _elapsed += Time.Delta;
        Show(_elapsed / _duration);
        if (_elapsed > _duration)
            Complete();
    }

    private void Show(float part)
    {
        var shot = _shot.OrNull() ?? MakeShot();
        var eased = (1 - MathF.Cos(MathF.PI * part)) / 2;
        shot.Transform.Position = Vector3.Lerp(_start.At, _end.At, eased);
        shot.Transform.LookAt(Vector3.Lerp(_start.Look, _end.Look, eased));
        shot.Enabled = true;
    }

    private VirtualCamera MakeShot()
    {
        _shot = new VirtualCamera { Priority = ShotPriority, Blend = 0 };
        GameObject.Scene!.Add(new GameObject("Planned shot") { _shot });
        return _shot;
    }

    private void Complete()
    {
        End();
        var call = _onAnimationCompleted;
        _onAnimationCompleted = null;
        call?.Invoke();
    }

    private void End()
    {
        IsAnimating = false;
        _shot.OrNull()?.Enabled = false;
    }
}

using Torvik.Mining;

namespace Torvik.Enemies.Spawning;

/// <summary>Lets a pooled thing fly in a bow to where something is about to happen, and grow on the way.</summary>
public sealed class FlyAnimation : Component
{
    private Vector3 _start;
    private Vector3 _bend;
    private Vector3 _end;
    private float _part;
    private Action? _arrived;

    public required FlySettings Settings { get; init; }

    /// <param name="arrived">Not called when the thing is taken back on the way.</param>
    public void Play(Vector3 start, Vector3 target, Action arrived)
    {
        (_start, _end, _part, _arrived) = (start, target, 0, arrived);
        _bend = start + Settings.RandomControlPointOffset;
        Show();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        _arrived = null;
    }

    protected override void OnFrame()
    {
        if (_arrived is null)
            return;

        _part = MathF.Min(1, _part + Time.Delta / Settings.Duration);
        Show();
        if (_part < 1)
            return;

        var arrived = _arrived;
        _arrived = null;
        arrived();
    }

    private void Show()
    {
        var way = Settings.PositionCurve.At(_part);
        Transform.Position = Vector3.Lerp(Vector3.Lerp(_start, _bend, way), Vector3.Lerp(_bend, _end, way), way);
        Transform.LocalScale = new(Math.Clamp(Settings.ScaleCurve.At(_part), .01f, 1));
    }
}

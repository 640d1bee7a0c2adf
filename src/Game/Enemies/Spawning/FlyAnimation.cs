using Torvik.Mining;

namespace Torvik.Enemies.Spawning;

/// <summary>Lets a pooled thing fly in an arc to where something is about to happen, and grow on the way.</summary>
public sealed class FlyAnimation : Component
{
    private Vector3 _start;
    private Vector3 _bend;
    private Vector3 _end;
    private float _part;
    private Action? _arrived;

    public required FlySettings Settings { get; init; }

    /// <summary>The scale of the thing, at the start and at the end.</summary>
    public Vector3 StartScale { get; set; }
    public Vector3 EndScale { get; set; } = Vector3.One;

    /// <summary>True if it looks in the direction in which it flies.</summary>
    public bool AlignToPath { get; set; } = true;

    /// <param name="arrived">Called at the end of the flight, but not if the thing is taken back on the way.</param>
    public void Play(Vector3 start, Vector3 target, Action arrived)
    {
        (_start, _end, _part, _arrived) = (start, target, 0, arrived);
        _bend = start + Settings.RandomControlPointOffset;
        Show();
    }

    protected override void OnDisable() => _arrived = null;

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
        var place = Vector3.Lerp(Vector3.Lerp(_start, _bend, way), Vector3.Lerp(_bend, _end, way), way);
        if (AlignToPath && _part > 0 && place != Transform.Position)
            Transform.Rotation = Angles.Look(place - Transform.Position);
        Transform.Position = place;
        Transform.LocalScale = Vector3.Lerp(StartScale, EndScale, Math.Clamp(Settings.ScaleCurve.At(_part), .01f, 1));
    }
}

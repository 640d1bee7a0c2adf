namespace Torvik.Combat.Forces;

/// <summary>A shove that dies away evenly.</summary>
/// <param name="start">Units a second.</param>
/// <param name="drag">Lost in each physics step, the first one too.</param>
public sealed class DragForce(Vector3 start, float drag) : IForce
{
    private const float FramesPerSecond = 60;

    private readonly Vector3 _drag = start.Normalized() * drag;
    private Vector3 _force = start;

    public bool IsExpired { get; private set; }

    /// <inheritdoc cref="ICanBePushed.Push"/>
    public static DragForce Push(Vector3 direction, float initialForce, float forceReductionSpeed) =>
        new(direction * initialForce, forceReductionSpeed * FramesPerSecond * Time.FixedDelta);

    public Vector3 Evaluate()
    {
        _force -= _drag;
        IsExpired = _force.Length() <= _drag.Length();
        return _force;
    }
}

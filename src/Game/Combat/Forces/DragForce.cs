namespace Torvik.Combat.Forces;

/// <summary>A push that fades evenly.</summary>
/// <param name="start">The speed at first, in world units a second.</param>
/// <param name="drag">The speed that is lost in each physics step, also in the first.</param>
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

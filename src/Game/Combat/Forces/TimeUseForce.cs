namespace Torvik.Combat.Forces;

/// <summary>A force that works for a while.</summary>
/// <param name="start">The speed at first, in world units a second.</param>
/// <param name="duration">Seconds.</param>
/// <param name="forceCurve">
/// What each physics step leaves of the force of the step before, by the part of the time that is over, 0 to 1.
/// </param>
public sealed class TimeUseForce(Vector3 start, float duration, Curve forceCurve) : IForce
{
    private Vector3 _force = start;
    private float _time;

    public bool IsExpired { get; private set; }

    public Vector3 Evaluate()
    {
        _time += Time.FixedDelta;
        IsExpired = _time >= duration;
        _force *= forceCurve.At(duration > 0 ? _time / duration : 1);
        return _force;
    }
}

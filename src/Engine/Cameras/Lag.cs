namespace Engine;

/// <summary>
/// A value that lags behind. Exact for a target in even motion, so the lag is the same at every frame rate.
/// </summary>
public struct Lag
{
    /// <summary>After the full time 1 % of a jump is left: ln(100).</summary>
    private const float Strength = 4.6f;

    private Vector3 _value;
    private Vector3 _target;

    /// <param name="seconds">Per axis, until 99 % of a jump are made up; 0 follows at once.</param>
    public Vector3 Follow(Vector3 target, Vector3 seconds, in CameraMoment moment)
    {
        if (moment.IsFresh)
            _value = target;
        else if (moment.Seconds > 0)
            _value = new(
                Follow(_value.X, _target.X, target.X, seconds.X, moment.Seconds),
                Follow(_value.Y, _target.Y, target.Y, seconds.Y, moment.Seconds),
                Follow(_value.Z, _target.Z, target.Z, seconds.Z, moment.Seconds)
            );
        _target = target;
        return _value;
    }

    private static float Follow(float value, float before, float target, float seconds, float passed)
    {
        if (seconds <= 0)
            return target;

        var rate = Strength / seconds;
        var lag = (target - before) / passed / rate;
        return target - lag + (value - before + lag) * MathF.Exp(-rate * passed);
    }
}

namespace Torvik.Combat.Forces;

/// <summary>Works for that many physics steps.</summary>
/// <param name="startValue">The speed at first, in world units a second.</param>
/// <param name="forceCurve">
/// What each step leaves of the force of the step before. The curve is read at the number of all steps divided by those
/// that are done, which is 1 in the last.
/// </param>
public sealed class FrameUseForce(Vector3 startValue, int frames, Curve forceCurve) : IForce
{
    private Vector3 _forceValue = startValue;
    private int _framesCount;

    public bool IsExpired => _framesCount >= frames;

    public Vector3 Evaluate()
    {
        _framesCount++;
        return _forceValue *= forceCurve.At((float)frames / _framesCount);
    }
}

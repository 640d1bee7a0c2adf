namespace Torvik.Combat.Forces;

/// <summary>
/// Pulls, throws and blows about objects that have an <see cref="IExternalForceManager"/>. It does nothing to others.
/// Forces are in world units a second and keep their direction, wherever their source goes.
/// </summary>
public static class ExternalForceApplier
{
    /// <param name="forceValue">
    /// The speed: a positive one pulls to the source, a negative one pushes away from it.
    /// </param>
    public static Vector3 CalculateForce(Vector3 target, Vector3 source, float forceValue) =>
        (source - target).Normalized() * forceValue;

    /// <param name="forceValue">
    /// The speed: a positive one pulls to the source, a negative one pushes away from it.
    /// </param>
    /// <param name="fieldCurve">What is left of the force at each part of the radius, 0 to 1.</param>
    /// <param name="radius">The distance beyond which there is no force.</param>
    public static Vector3 CalculateForce(
        Vector3 target,
        Vector3 source,
        float forceValue,
        Curve fieldCurve,
        float radius
    )
    {
        var distance = Vector3.Distance(target, source);
        return distance > radius || radius <= 0
            ? default
            : CalculateForce(target, source, forceValue * fieldCurve.At(distance / radius));
    }

    /// <summary>Applies a force for one physics step.</summary>
    public static void ApplyOneUseForce(GameObject target, Vector3 force) => Apply(target, new OneUseForce(force));

    /// <inheritdoc cref="FrameUseForce"/>
    public static void ApplyFrameUseForce(GameObject target, Vector3 force, int frames, Curve forceCurve) =>
        Apply(target, new FrameUseForce(force, frames, forceCurve));

    /// <inheritdoc cref="TimeUseForce"/>
    public static void ApplyTimeUseForce(GameObject target, Vector3 force, float duration, Curve forceCurve) =>
        Apply(target, new TimeUseForce(force, duration, forceCurve));

    /// <inheritdoc cref="DragForce"/>
    public static void ApplyDragForce(GameObject target, Vector3 force, float drag) =>
        Apply(target, new DragForce(force, drag));

    private static void Apply(GameObject target, IForce force) =>
        target.Get<IExternalForceManager>()?.ApplyExternalForce(force);
}

/*
 * Builds tweens for a Transform in two ways. Moves and scales hand a getter and a setter to
 * Tween.To. Turns and shakes take a RotationRun or ShakeRun from the pool, fill in its settings
 * and wrap it in a Tween handle. Those runs are used again, so Rotate, LookTo and Shake must set
 * every property that could still matter from an earlier use. The start value is not read here but
 * by the run when it starts.
 */
namespace Engine;

/// <summary>Tweens of an object's place, direction and size.</summary>
public static class TransformTweens
{
    /// <summary>
    /// Works on the world position, so the end stays put even if a parent moves meanwhile.
    /// </summary>
    public static Tween MoveTo(this Transform target, Vector3 end, float seconds) =>
        Tween.To(target, static t => t.Position, static (t, value) => t.Position = value, end, seconds);

    /// <summary>
    /// The end is relative to the parent, so the object still follows a parent that moves.
    /// </summary>
    public static Tween LocalMoveTo(this Transform target, Vector3 end, float seconds) =>
        Tween.To(target, static t => t.LocalPosition, static (t, value) => t.LocalPosition = value, end, seconds);

    /// <summary>
    /// Each write reads the current position and replaces only Y, so other code or another tween
    /// may change X and Z at the same time.
    /// </summary>
    public static Tween MoveYTo(this Transform target, float end, float seconds) =>
        Tween.To(
            target,
            static t => t.Position.Y,
            static (t, value) => t.Position = t.Position with { Y = value },
            end,
            seconds
        );

    /// <summary>
    /// Can run beside LocalMoveYTo on one object, as each writes back the other's axis as it finds
    /// it.
    /// </summary>
    public static Tween LocalMoveXTo(this Transform target, float end, float seconds) =>
        Tween.To(
            target,
            static t => t.LocalPosition.X,
            static (t, value) => t.LocalPosition = t.LocalPosition with { X = value },
            end,
            seconds
        );

    public static Tween LocalMoveYTo(this Transform target, float end, float seconds) =>
        Tween.To(
            target,
            static t => t.LocalPosition.Y,
            static (t, value) => t.LocalPosition = t.LocalPosition with { Y = value },
            end,
            seconds
        );

    public static Tween ScaleTo(this Transform target, Vector3 end, float seconds) =>
        Tween.To(target, static t => t.LocalScale, static (t, value) => t.LocalScale = value, end, seconds);

    /// <summary>
    /// Gives all three axes the same end, so an uneven scale becomes even: (1, 2, 1) to 3 ends at
    /// (3, 3, 3).
    /// </summary>
    public static Tween ScaleTo(this Transform target, float end, float seconds) =>
        target.ScaleTo(new Vector3(end), seconds);

    /// <param name="angles">In degrees.</param>
    public static Tween RotateTo(
        this Transform target,
        Vector3 angles,
        float seconds,
        RotateMode mode = RotateMode.Fast
    ) => Rotate(target, angles, seconds, mode, isLocal: false);

    /// <param name="angles">In degrees.</param>
    public static Tween LocalRotateTo(
        this Transform target,
        Vector3 angles,
        float seconds,
        RotateMode mode = RotateMode.Fast
    ) => Rotate(target, angles, seconds, mode, isLocal: true);

    /// <summary>Turns about its own axes without end, at even speed.</summary>
    public static Tween Spin(this Transform target, Vector3 degreesPerSecond) =>
        target
            .LocalRotateTo(degreesPerSecond, 1, RotateMode.LocalAxisAdd)
            .SetEase(Ease.Linear)
            .SetLoops(-1, LoopType.Incremental);

    /// <summary>Turns to face a point, seen from where the object is when the tween starts.</summary>
    public static Tween LookTo(this Transform target, Vector3 point, float seconds)
    {
        // Angles may keep a value from an earlier use. It does no harm, because LookAt goes before
        // it and Fast mode does not read it elsewhere.
        var run = TweenPool<RotationRun>.Take(seconds, target);
        (run.LookAt, run.Mode, run.IsLocal) = (point, RotateMode.Fast, false);
        return new(run);
    }

    /// <param name="strength">World units that a swing reaches.</param>
    /// <param name="vibrations">
    /// Swings in a second, but at least one to each side. With more swings than the screen shows pictures it would only
    /// flicker.
    /// </param>
    /// <param name="randomness">0 swings on one line, 90 in all directions.</param>
    public static Tween ShakePosition(
        this Transform target,
        float seconds,
        float strength = 1,
        int vibrations = 10,
        float randomness = 90,
        bool fadeOut = true
    ) => Shake(target, ShakeKind.Position, seconds, new(strength), vibrations, randomness, fadeOut);

    /// <summary>
    /// Sets the reach for each axis of the local position; 0 keeps an axis still. With just one
    /// axis left, ShakeRun swings fully from side to side and randomness has no effect.
    /// </summary>
    public static Tween ShakePosition(
        this Transform target,
        float seconds,
        Vector3 strength,
        int vibrations = 10,
        float randomness = 90,
        bool fadeOut = true
    ) => Shake(target, ShakeKind.Position, seconds, strength, vibrations, randomness, fadeOut);

    /// <param name="strength">Degrees that a swing reaches.</param>
    public static Tween ShakeRotation(
        this Transform target,
        float seconds,
        float strength = 90,
        int vibrations = 10,
        float randomness = 90,
        bool fadeOut = true
    ) => Shake(target, ShakeKind.Rotation, seconds, new(strength), vibrations, randomness, fadeOut);

    /// <summary>
    /// Strength holds degrees about each axis, so (0, 0, 15) only rolls the object about Z.
    /// </summary>
    public static Tween ShakeRotation(
        this Transform target,
        float seconds,
        Vector3 strength,
        int vibrations = 10,
        float randomness = 90,
        bool fadeOut = true
    ) => Shake(target, ShakeKind.Rotation, seconds, strength, vibrations, randomness, fadeOut);

    /// <summary>
    /// Strength is added to the local scale, not multiplied: with 1, an object of scale 1 swings
    /// between 0 and 2 at most, and one of scale 10 between 9 and 11.
    /// </summary>
    public static Tween ShakeScale(
        this Transform target,
        float seconds,
        float strength = 1,
        int vibrations = 10,
        float randomness = 90,
        bool fadeOut = true
    ) => Shake(target, ShakeKind.Scale, seconds, new(strength), vibrations, randomness, fadeOut);

    /// <summary>
    /// LookAt is set to null because a run that served LookTo still holds its point, and ReadStart
    /// would prefer that to the angles.
    /// </summary>
    private static Tween Rotate(Transform target, Vector3 angles, float seconds, RotateMode mode, bool isLocal)
    {
        var run = TweenPool<RotationRun>.Take(seconds, target);
        (run.Angles, run.Mode, run.IsLocal, run.LookAt) = (angles, mode, isLocal, null);
        return new(run);
    }

    private static Tween Shake(
        Transform target,
        ShakeKind kind,
        float seconds,
        Vector3 strength,
        int vibrations,
        float randomness,
        bool fadeOut
    )
    {
        var run = TweenPool<ShakeRun>.Take(seconds, target);
        (run.Kind, run.Strength) = (kind, strength);
        // Turns swings per second into a total: 10 over 2 seconds make 20, while 10 over .05
        // seconds round to 0 and are raised to 2, one to each side.
        run.Vibrations = Math.Max(2, (int)MathF.Round(vibrations * seconds));
        (run.Randomness, run.FadesOut) = (randomness, fadeOut);
        // ShakeRun divides the value evenly among its swings, so only a linear ease gives each the
        // same time. OutQuad would rush through three quarters of them in the first half.
        run.Ease = Ease.Linear;
        return new(run);
    }
}

/*
 * Ties a clip's Vector4 values to one property of a scene object through three delegates. Find
 * turns a game object into the object that holds the property, or null where the lookup yields
 * none. Get and Set cast what they are given, so they must receive the result of Find from the
 * same channel, not the game object itself unless Find returns it. Fewer than four numbers leave
 * the rest of the vector unused.
 */
namespace Engine;

/// <summary>A property that clips can move on scene objects.</summary>
public sealed class Channel : ISharedData
{
    public static readonly Channel Position = new(
        target => target.Transform,
        target => new(((Transform)target).LocalPosition, 0),
        (target, value) => ((Transform)target).LocalPosition = value.AsVector3()
    );

    /// <summary>Local angles in degrees.</summary>
    public static readonly Channel Turn = new(
        target => target.Transform,
        target => new(AroundZero(((Transform)target).LocalAngles), 0),
        (target, value) => ((Transform)target).LocalAngles = value.AsVector3()
    );

    public static readonly Channel Size = new(
        target => target.Transform,
        target => new(((Transform)target).LocalScale, 0),
        (target, value) => ((Transform)target).LocalScale = value.AsVector3()
    );

    /// <summary>
    /// On and off travel as 1 and 0, and only values above .5 switch the object on. A linear key
    /// from 0 to 1 therefore flips just past the middle, and exactly .5 still means off.
    /// </summary>
    public static readonly Channel Active = new(
        target => target,
        target => new(((GameObject)target).Active ? 1 : 0),
        (target, value) => ((GameObject)target).Active = value.X > .5f
    );

    private readonly Func<GameObject, object?> _find;

    private Channel(Func<GameObject, object?> find, Func<object, Vector4> get, Action<object, Vector4> set)
    {
        _find = find;
        Get = get;
        Set = set;
    }

    /// <summary>
    /// The argument is cast without a check: an object found by a channel for another type throws
    /// InvalidCastException.
    /// </summary>
    internal Func<object, Vector4> Get { get; }
    internal Action<object, Vector4> Set { get; }

    /// <summary>Any number of any component.</summary>
    public static Channel Of<T>(Func<T, float> get, Action<T, float> set)
        where T : Component =>
        new(target => target.Get<T>(), target => new(get((T)target)), (target, value) => set((T)target, value.X));

    /// <summary>Any colour of any component.</summary>
    public static Channel Of<T>(Func<T, Color> get, Action<T, Color> set)
        where T : Component =>
        new(
            target => target.Get<T>(),
            target => get((T)target) is var color ? new(color.R, color.G, color.B, color.A) : default,
            (target, value) => set((T)target, new(value.X, value.Y, value.Z, value.W))
        );

    /// <summary>
    /// Runs the lookup anew at each call, as nothing is cached here.
    /// </summary>
    internal object? Find(GameObject target) => _find(target);

    // Clips write angles like -30: the way from the first value to it must not lead through 330 degrees.
    private static Vector3 AroundZero(Vector3 angles) =>
        new(MathF.IEEERemainder(angles.X, 360), MathF.IEEERemainder(angles.Y, 360), MathF.IEEERemainder(angles.Z, 360));
}

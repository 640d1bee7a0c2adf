using Torvik.Places;

namespace Torvik.Combat.Forces;

/// <summary>Pushes somebody away from something.</summary>
public static class PushBackUtility
{
    /// <summary>A push lasts for this many sixtieths of a second.</summary>
    private const float Length = 10;

    /// <param name="target">The object to push; nothing happens if it can't be pushed.</param>
    /// <param name="origin">The place from which it is pushed away.</param>
    /// <param name="pushForce">The speed at first, in world units a second.</param>
    /// <param name="angleOffset">Degrees by which it flies off the straight way.</param>
    public static void Push(GameObject target, Vector3 origin, float pushForce, float angleOffset = 0)
    {
        if (target.Get<ICanBePushed>() is not { } pushed)
            return;

        var way = (target.Transform.Position - origin).Flat().Normalized();
        way = Vector3.Transform(way, Angles.About(Vector3.UnitY, angleOffset));
        pushed.Push(way, pushForce, pushForce / Length);
    }

    /// <summary>Where a push by that distance would end: in front of a wall, and on walkable ground.</summary>
    public static Vector3 CheckDestination(GameObject target, Vector3 direction, float distance)
    {
        var from = target.Transform.Position;
        var way = direction.Normalized();
        if (Game.Current.Physics.Ray(from + Vector3.UnitY, way, distance, Layers.Mask(WorldLayers.Walls)) is { } wall)
            return from + way * wall.Distance;

        var end = from + way * distance;
        return Game.Current.Navigation.Sample(end, distance, out var ground) ? ground : end;
    }
}

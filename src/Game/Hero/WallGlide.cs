namespace Torvik.Hero;

/// <summary>
/// Helps a walker along obstacles. Some of the speed that is lost at a wall is given back, or walkers would stumble at
/// knobbly ones. It also leads them round corners that they have run into.
/// </summary>
internal sealed class WallGlide(CharacterController walker)
{
    /// <summary>The least part of the speed that makes a difference, when it is left or lost.</summary>
    private const float LeastPart = .03f;

    /// <summary>
    /// How far aside it looks for a way past, in widths of the walker. A thin obstacle, such as a post, leaves both
    /// sides free until it looks nearer: then the walker goes round on the shorter side.
    /// </summary>
    private static readonly float[] Sides = [1, .6f, .3f];

    /// <summary>Helps the walker. Call it after each step.</summary>
    /// <param name="direction">The wanted direction, of length 1.</param>
    /// <param name="speed">The wanted speed.</param>
    /// <param name="stepsAside">True if the walker may go round a corner by itself.</param>
    public void Help(Vector3 direction, float speed, bool stepsAside)
    {
        var way = walker.Velocity.Flat();
        var part = way.Length() / speed;
        if (part > 1 - LeastPart)
            return;
        if (part > LeastPart)
            walker.Move(way * ((1 - part) * Time.Delta));
        else if (stepsAside)
            walker.Move(FindWayPast(direction) * (speed * Time.Delta / 2));
    }

    private Vector3 FindWayPast(Vector3 direction)
    {
        var right = Vector3.Cross(Vector3.UnitY, direction);
        foreach (var steps in Sides)
        {
            var isRightFree = IsFree(right * steps, direction);
            var isLeftFree = IsFree(-right * steps, direction);
            if (isRightFree != isLeftFree)
                return isRightFree ? right : -right;
            if (!isRightFree)
                return default;
        }
        return default;
    }

    /// <param name="side">The place to check, seen from the walker, in its widths.</param>
    private bool IsFree(Vector3 side, Vector3 direction)
    {
        var from = walker.Transform.Position + walker.Centre;
        var width = walker.Radius * 2;
        var aside = side * width;
        // Nothing can be seen from within a wall. So beside one, it looks whether there is room to pass in front of it.
        if (Look(from, aside) is { } wall)
            aside = Vector3.Normalize(aside) * Math.Max(0, wall.Distance - 2 * (walker.Radius - Girth));
        return Look(from + aside, direction * width) is null;
    }

    private RayHit? Look(Vector3 from, Vector3 way)
    {
        var others = Layers.All & ~Layers.Mask(walker.GameObject.Layer);
        return Game.Current.Physics.SphereCast(from, Girth, way, way.Length(), others);
    }

    /// <summary>
    /// The radius of the sphere with which it looks. It is a little less than the walker's own, or it would find
    /// obstacles that the walker only touches.
    /// </summary>
    private float Girth => walker.Radius * .8f;
}

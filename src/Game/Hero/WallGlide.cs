namespace Torvik.Hero;

/// <summary>
/// Helps a walker along whatever is in the way. Some of the speed that is lost at a wall is given back, or walkers would
/// stumble at knobbly ones. It leads them round corners that they have run into.
/// </summary>
internal sealed class WallGlide(CharacterController walker)
{
    /// <summary>Less of the speed left, or lost, makes no difference.</summary>
    private const float LeastPart = .03f;

    /// <summary>
    /// How far aside it looks for a way past, in widths of the walker. Something thin, such as a post, leaves both sides free,
    /// until the player looks nearer: then it goes round on the shorter one.
    /// </summary>
    private static readonly float[] Sides = [1, .6f, .3f];

    /// <summary>To be called after each step.</summary>
    /// <param name="direction">The way that was wanted, of length 1.</param>
    /// <param name="speed">The speed that was wanted.</param>
    /// <param name="stepsAside">Whether it may go round a corner by itself.</param>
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

    /// <param name="side">From the walker, in its widths.</param>
    private bool IsFree(Vector3 side, Vector3 direction)
    {
        var from = walker.Transform.Position + walker.Centre;
        var width = walker.Radius * 2;
        var aside = side * width;
        // Whoever looked from within a wall would see nothing of it: beside one, it looks whether there is room to pass.
        if (Look(from, aside) is { } wall)
            aside = Vector3.Normalize(aside) * Math.Max(0, wall.Distance - 2 * (walker.Radius - Girth));
        return Look(from + aside, direction * width) is null;
    }

    private RayHit? Look(Vector3 from, Vector3 way)
    {
        var others = Layers.All & ~Layers.Mask(walker.GameObject.Layer);
        return Game.Current.Physics.SphereCast(from, Girth, way, way.Length(), others);
    }

    /// <summary>The girth of what it looks with: a little less than its own, or it would see what it only touches.</summary>
    private float Girth => walker.Radius * .8f;
}

namespace Torvik.Hero;

/// <summary>
/// Helps a walker along whatever is in the way: with more speed the less it is, or knobbly walls would make one stumble, and
/// past a corner that one has run into.
/// </summary>
internal sealed class WallGlide(CharacterController walker)
{
    /// <summary>Less of the speed left, or lost, makes no difference.</summary>
    private const float LeastPart = .03f;

    /// <summary>World units that a step aside must gain.</summary>
    private const float LeastStep = .01f;

    /// <summary>
    /// How far aside it looks for a way past, in widths of the walker. Something thin, such as a post, leaves both sides free,
    /// until one looks nearer: then it goes round on the shorter one.
    /// </summary>
    private static readonly float[] Sides = [1, .6f, .3f];

    /// <summary>Cosine of the angle up to which a way counts as the same.</summary>
    private const float SameWay = .99f;

    private Vector3 _direction;

    /// <summary>Where it first stepped aside on this way, and how far it has got from there; below 0 it has not yet.</summary>
    private Vector3 _blockedAt;
    private float _gotAside;

    /// <summary>To be called after each step.</summary>
    /// <param name="direction">The way that was wanted, of length 1.</param>
    /// <param name="speed">The speed that was wanted.</param>
    /// <param name="stepsAside">Whether it may go round a corner by itself.</param>
    public void Help(Vector3 direction, float speed, bool stepsAside)
    {
        if (Vector3.Dot(direction, _direction) < SameWay)
            (_direction, _gotAside) = (direction, -1);
        var way = walker.Velocity.Flat();
        var part = way.Length() / speed;
        if (part > 1 - LeastPart)
            return;
        if (part > LeastPart)
            walker.Move(way * ((1 - part) * Time.Delta));
        else if (stepsAside && FindWayPast(direction) is var aside && aside != default && GetsOn())
            walker.Move(aside * (speed * Time.Delta / 2));
    }

    /// <summary>Whoever slides back after each step aside would tremble before what is in the way: he stands still until he turns.</summary>
    private bool GetsOn()
    {
        var here = walker.Transform.Position;
        if (_gotAside < 0)
            _blockedAt = here;
        var aside = Vectors.FlatDistance(here, _blockedAt);
        if (aside < _gotAside + LeastStep)
            return false;

        _gotAside = aside;
        return true;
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
        var from = walker.Transform.Position + walker.Centre + side * (walker.Radius * 2);
        var others = Layers.All & ~Layers.Mask(walker.GameObject.Layer);
        return Game.Current.Physics.SphereCast(from, walker.Radius * .8f, direction, walker.Radius * 2, others) is null;
    }
}

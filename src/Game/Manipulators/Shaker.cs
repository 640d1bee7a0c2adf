namespace Torvik.Manipulators;

/// <summary>
/// Shakes an object for a moment, as after a blow. However often it is shaken, it ends up as it was at first.
/// </summary>
public sealed class Shaker : Component
{
    private const float Degrees = 6;
    private const float Way = .05f;
    private const float WaySeconds = .25f;

    private Tween _turn;
    private Tween _move;

    /// <summary>The object that is shaken; null for the parent of its own.</summary>
    public Transform? ShakeTransform { get; set; }

    /// <summary>Seconds that the object turns to and fro.</summary>
    public float Duration { get; set; } = .2f;

    public void Shake()
    {
        // Each shake goes back to where it began, so the last one has to end before the next one begins.
        _turn.Complete();
        _move.Complete();
        var shaken = ShakeTransform ?? Transform.Parent ?? Transform;
        _turn = shaken.ShakeRotation(Duration, Degrees);
        _move = shaken.ShakePosition(WaySeconds, Way);
    }
}

namespace Torvik.Manipulators;

/// <summary>Shakes an object for a moment, as after a blow. However often, it ends as it stood at first.</summary>
public sealed class Shaker : Component
{
    private const float Degrees = 6;
    private const float Way = .05f;
    private const float WaySeconds = .25f;

    private Tween _turn;
    private Tween _move;

    /// <summary>What is shaken; unset, the object above its own.</summary>
    public Transform? ShakeTransform { get; set; }

    /// <summary>Seconds.</summary>
    public float Duration { get; set; } = .2f;

    public void Shake()
    {
        // Each goes back to where it began, so the next one must not begin before that.
        _turn.Complete();
        _move.Complete();
        var shaken = ShakeTransform ?? Transform.Parent ?? Transform;
        _turn = shaken.ShakeRotation(Duration, Degrees);
        _move = shaken.ShakePosition(WaySeconds, Way);
    }
}

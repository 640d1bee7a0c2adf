/*
 * Sets the position each frame from a sine of the time around the place held at creation, so moves
 * made elsewhere are overwritten.
 */
namespace Torvik.Caves;

/// <summary>Turns and rises and sinks a little: something to take.</summary>
public sealed class Hovering : Component
{
    private Vector3 _place;

    /// <summary>
    /// Farthest distance to either side of the middle: 0.25 spans 0.5 in all.
    /// </summary>
    public float Height { get; set; } = 0.25f;
    public float DegreesPerSecond { get; set; } = 70;

    protected override void OnCreate()
    {
        base.OnCreate();
        _place = Transform.LocalPosition;
    }

    protected override void OnFrame()
    {
        // Wrapping at a full turn while still in double keeps the sine smooth when the time is
        // large.
        Transform.LocalPosition = _place + new Vector3(0, Height * MathF.Sin((float)(Time.Now * 2.2 % MathF.Tau)), 0);
        Transform.Rotate(new Vector3(0, DegreesPerSecond * Time.Delta, 0), world: true);
    }
}

namespace Torvik.Followers;

/// <summary>Turns its object about the vertical to an angle.</summary>
public sealed class RotateToAngle : Component
{
    /// <summary>In seconds.</summary>
    public float Duration { get; set; } = 2;
    public Ease Ease { get; set; } = Ease.OutQuad;

    /// <param name="angle">The angle in the world, in degrees.</param>
    public void Rotate(float angle) => Transform.RotateTo(new(0, angle, 0), Duration).SetEase(Ease);
}

namespace Torvik.Ui;

/// <summary>Turns its object without end.</summary>
public sealed class Spinning : Component
{
    private float _angle;

    /// <summary>Degrees a second, against the clock.</summary>
    public float Speed { get; set; } = 20;

    protected override void OnFrame()
    {
        _angle = (_angle + Speed * Time.RealDelta) % 360;
        Transform.LocalAngles = new Vector3(0, 0, _angle);
    }
}

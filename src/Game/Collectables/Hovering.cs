namespace Torvik.Collectables;

/// <summary>Turns slowly and bobs, to show from afar that this thing can be taken.</summary>
public sealed class Hovering : Component
{
    private Vector3 _place;

    /// <summary>Degrees a second.</summary>
    public float Speed { get; set; } = 80;

    public float Height { get; set; } = .16f;

    protected override void OnCreate() => _place = Transform.LocalPosition;

    protected override void OnFrame()
    {
        Transform.Rotate(new Vector3(0, Speed * Time.Delta, 0));
        Transform.LocalPosition = _place + new Vector3(0, MathF.Sin((float)(Time.Now % 1000) * 2.6f) * Height, 0);
    }
}

namespace Engine;

/// <summary>Rides a path. Set Distance or Part, or let it keep to the point nearest to Follow.</summary>
public sealed class Dolly(CameraPath path) : CameraBody
{
    private Lag _lag;

    public CameraPath Path { get; set; } = path;

    /// <summary>
    /// The object from which the path's points are seen, such as the place that it leads through; null is the world.
    /// </summary>
    public Transform? Ground { get; set; }

    /// <summary>World units along the path.</summary>
    public float Distance { get; set; }

    /// <summary>Seconds by which the camera lags behind.</summary>
    public float Damping { get; set; }

    /// <summary>Keeps to the place of the path that is nearest to Follow.</summary>
    public bool Nearest { get; set; }

    /// <summary>0 at the start of the path, 1 at its end.</summary>
    public float Part
    {
        get => Distance / Path.Length;
        set => Distance = value * Path.Length;
    }

    public override void Place(VirtualCamera camera, ref View view, in CameraMoment moment)
    {
        var ground = Ground.OrNull();
        if (Nearest && camera.Follow.Exists())
            Distance = Path.Nearest(ground?.ToLocalPoint(camera.Follow.Position) ?? camera.Follow.Position);
        var place = Path.At(_lag.Follow(new(Distance), new(Damping), moment).X);
        view.At = ground?.ToWorldPoint(place) ?? place;
    }
}

namespace Engine;

/// <summary>Keeps angle and distance to Follow: the usual view from above.</summary>
public sealed class Framing : CameraBody
{
    /// <summary>The distance for narrow places, in world units.</summary>
    public const float CloseDistance = 29.5f;

    /// <summary>The distance for open places.</summary>
    public const float WideDistance = 37.7f;

    private Lag _lag;
    private Vector3 _held;

    /// <summary>Degrees down.</summary>
    public float Pitch { get; set; } = 47;

    public float Yaw { get; set; }
    public float Distance { get; set; } = CloseDistance;

    /// <summary>The middle of the picture, seen from Follow.</summary>
    public Vector3 Offset { get; set; }

    /// <summary>Seconds by which the camera lags behind, for each world axis.</summary>
    public Vector3 Damping { get; set; }

    /// <summary>World units the target may move before the camera does.</summary>
    public float DeadZone { get; set; }

    /// <summary>Where in the picture the target stands.</summary>
    public Vector2 Screen { get; set; } = new(.5f);

    /// <summary>Angles count from where the target faces.</summary>
    public bool Behind { get; set; }

    public override void Place(VirtualCamera camera, ref View view, in CameraMoment moment)
    {
        if (!camera.Follow.Exists())
            return;

        var target = camera.Follow.Position + Offset;
        view.Focus = Distance;
        view.Turn = Angles.ToRotation(new(Pitch, Yaw + (Behind ? YawOf(camera.Follow) : 0), 0));
        var centre = _lag.Follow(Hold(target, moment), Damping, moment);
        var height = view.HalfHeight * view.Focus;
        var shift = new Vector3((Screen.X * 2 - 1) * height * moment.Aspect, (Screen.Y * 2 - 1) * height, 0);
        view.At = centre - view.Forward * view.Focus - Vector3.Transform(shift, view.Turn);
    }

    private static float YawOf(Transform target) =>
        float.RadiansToDegrees(MathF.Atan2(target.Forward.X, target.Forward.Z));

    private Vector3 Hold(Vector3 target, in CameraMoment moment)
    {
        if (moment.IsFresh)
            _held = target;
        var way = target - _held;
        if (way.Length() > DeadZone)
            _held = target - Vector3.Normalize(way) * DeadZone;
        return _held;
    }
}

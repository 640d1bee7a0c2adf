namespace Engine;

/// <summary>
/// Keeps angle and distance to Follow: the usual view from above. With a second target it shows both and steps back
/// as far as that needs.
/// </summary>
public sealed class Framing : CameraBody
{
    /// <summary>For narrow places, in world units.</summary>
    public const float CloseDistance = 29.5f;

    /// <summary>For open places.</summary>
    public const float WideDistance = 37.7f;

    private Lag _lag;
    private Vector3 _held;

    /// <summary>Degrees down.</summary>
    public float Pitch { get; set; } = 47;

    public float Yaw { get; set; }
    public float Distance { get; set; } = CloseDistance;

    /// <summary>The middle of the picture, seen from Follow.</summary>
    public Vector3 Offset { get; set; }

    /// <summary>Seconds the camera lags behind, per world axis.</summary>
    public Vector3 Damping { get; set; }

    /// <summary>World units the target may move before the camera does.</summary>
    public float DeadZone { get; set; }

    /// <summary>Where in the picture the target stands.</summary>
    public Vector2 Screen { get; set; } = new(.5f);

    /// <summary>Angles count from where the target faces.</summary>
    public bool Behind { get; set; }

    /// <summary>A second target that is kept in the picture.</summary>
    public Transform? Also { get; set; }

    /// <summary>World units around the two targets.</summary>
    public float Margin { get; set; } = 2;

    public override void Place(VirtualCamera camera, ref View view, in CameraMoment moment)
    {
        if (!camera.Follow.Exists())
            return;

        var target = camera.Follow.Position + Offset;
        view.Focus = Distance;
        if (Also.Exists())
        {
            view.Focus = MathF.Max(Distance, DistanceFor(target, Also.Position, view, moment));
            target = (target + Also.Position) / 2;
        }
        view.Turn = Angles.ToRotation(new(Pitch, Yaw + (Behind ? YawOf(camera.Follow) : 0), 0));
        var centre = _lag.Follow(Hold(target, moment), Damping, moment);
        var height = view.HalfHeight * view.Focus;
        var shift = new Vector3((Screen.X * 2 - 1) * height * moment.Aspect, (Screen.Y * 2 - 1) * height, 0);
        view.At = centre - view.Forward * view.Focus - Vector3.Transform(shift, view.Turn);
    }

    private static float YawOf(Transform target) =>
        float.RadiansToDegrees(MathF.Atan2(target.Forward.X, target.Forward.Z));

    private float DistanceFor(Vector3 first, Vector3 second, in View view, in CameraMoment moment) =>
        (Vector3.Distance(first, second) / 2 + Margin) / (view.HalfHeight * MathF.Min(1, moment.Aspect));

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

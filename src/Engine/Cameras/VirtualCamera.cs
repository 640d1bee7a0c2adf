namespace Engine;

/// <summary>
/// A place to film from. The rig shows the active one with the highest priority; of equals the one activated last.
/// </summary>
public class VirtualCamera : Component
{
    /// <summary>The distance of what is looked at when nothing else is known.</summary>
    private const float UsualFocus = 10;
    private const int Never = -2;

    internal static readonly PerGame<List<VirtualCamera>> Competing = new(() => []);

    private View _view;
    private Lag _aim;
    private Vector3 _angles;
    private int _seenFrame = Never;

    public int Priority { get; set; }
    public Transform? Follow { get; set; }
    public Transform? LookAt { get; set; }

    /// <summary>How the camera moves; without one it stands where its object stands.</summary>
    public CameraBody? Body { get; set; }

    /// <summary>Vertical angle of view in degrees.</summary>
    public float Fov { get; set; } = 32;

    /// <summary>Width by height of what is always seen: a narrower picture shows more above and below it.</summary>
    public float LeastAspect { get; set; }

    public float Near { get; set; } = 1;
    public float Far { get; set; } = 120;

    /// <summary>Seconds of the way into this camera; unset, the rig's.</summary>
    public float? Blend { get; set; }

    /// <summary>Seconds by which the look lags behind LookAt, to the side and up.</summary>
    public Vector2 AimDamping { get; set; }

    /// <summary>The point looked at, seen from LookAt.</summary>
    public Vector3 LookOffset { get; set; }

    /// <summary>Where in the picture LookAt is kept.</summary>
    public Vector2 AimScreen { get; set; } = new(.5f);

    /// <summary>Lasting unrest of this camera, such as a hand-held one (1) or an earthquake (5).</summary>
    public float NoiseGain { get; set; }

    /// <summary>For use after a teleport: the camera doesn't lag behind from the old place.</summary>
    public virtual void Settle() => _seenFrame = Never;

    protected override void OnEnable()
    {
        // The cameras of a state camera are its choices and do not compete by themselves.
        if (GameObject.Parent?.GetInParents<StateCamera>() is null)
            Competing.Value.Add(this);
    }

    protected override void OnDisable() => Competing.Value.Remove(this);

    /// <summary>Worked out only while it is seen; a camera that comes in begins settled.</summary>
    internal View See(float seconds, float aspect)
    {
        if (_seenFrame == Time.Frame || !this.Exists())
            return _view;

        var isFresh = _seenFrame < Time.Frame - 1;
        _seenFrame = Time.Frame;
        _view = WorkOut(new(seconds, aspect, isFresh));
        return _view;
    }

    private protected virtual View WorkOut(in CameraMoment moment)
    {
        var view = new View
        {
            At = Transform.Position,
            Turn = Transform.Rotation,
            Fov = moment.Aspect < LeastAspect ? Widen(LeastAspect / moment.Aspect) : Fov,
            Near = Near,
            Far = Far,
            Focus = UsualFocus,
            Unrest = NoiseGain,
        };
        Body?.Place(this, ref view, moment);
        if (LookAt.Exists())
            Aim(LookAt.ToWorldPoint(LookOffset) - view.At, ref view, moment);
        return view;
    }

    private float Widen(float times) =>
        2 * float.RadiansToDegrees(MathF.Atan(MathF.Tan(float.DegreesToRadians(Fov) / 2) * times));

    private void Aim(Vector3 way, ref View view, in CameraMoment moment)
    {
        view.Focus = way.Length();
        var pitch = -MathF.Asin(Math.Clamp(way.Y / MathF.Max(view.Focus, 1e-4f), -1, 1));
        var yaw = MathF.Atan2(way.X, way.Z);
        if (!moment.IsFresh)
            yaw = _angles.Y + MathF.IEEERemainder(yaw - _angles.Y, MathF.Tau); // the short way round
        _angles = new(pitch, yaw, 0);

        var angles = _aim.Follow(_angles, new(AimDamping.Y, AimDamping.X, 0), moment);
        var half = view.HalfHeight;
        view.Turn = Quaternion.CreateFromYawPitchRoll(
            angles.Y - MathF.Atan((AimScreen.X * 2 - 1) * half * moment.Aspect),
            angles.X + MathF.Atan((AimScreen.Y * 2 - 1) * half),
            0
        );
    }
}

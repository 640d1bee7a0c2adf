namespace Engine;

/// <summary>How a camera sees: place, direction, lens, and the distance of what it looks at.</summary>
public struct View
{
    public Vector3 At;
    public Quaternion Turn;
    public float Fov,
        Near,
        Far,
        Focus;
    public readonly Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Turn);

    /// <summary>Moves the point looked at on a line and swings the camera about it, so that nothing leaves the picture on the way.</summary>
    public static View Mix(in View a, in View b, float t)
    {
        var v = new View
        {
            Turn = Quaternion.Slerp(a.Turn, b.Turn, t),
            Focus = a.Focus + (b.Focus - a.Focus) * t,
            Fov = a.Fov + (b.Fov - a.Fov) * t,
            Near = a.Near + (b.Near - a.Near) * t,
            Far = a.Far + (b.Far - a.Far) * t,
        };
        v.At = Vector3.Lerp(a.At + a.Forward * a.Focus, b.At + b.Forward * b.Focus, t) - v.Forward * v.Focus;
        return v;
    }
}

/// <summary>A value that lags behind. Exact for a target in even motion, so the lag is the same at every frame rate.</summary>
public struct Lag
{
    Vector3 _value,
        _target;

    /// <param name="seconds">Per axis, until 99 % of a jump are made up; 0 follows at once.</param>
    public Vector3 Follow(Vector3 target, Vector3 seconds, float dt, bool fresh)
    {
        if (fresh)
            _value = target;
        else if (dt > 0)
            _value = new(
                One(_value.X, _target.X, target.X, seconds.X, dt),
                One(_value.Y, _target.Y, target.Y, seconds.Y, dt),
                One(_value.Z, _target.Z, target.Z, seconds.Z, dt)
            );
        _target = target;
        return _value;
    }

    static float One(float y, float u0, float u1, float seconds, float dt)
    {
        if (seconds <= 0)
            return u1;
        float k = 4.6f / seconds,
            lag = (u1 - u0) / dt / k;
        return u1 - lag + (y - u0 + lag) * MathF.Exp(-k * dt);
    }
}

/// <summary>A place to film from. The rig shows the active one with the highest priority; of equals the one activated last.</summary>
public class VirtualCamera : Component
{
    public int Priority;
    public Transform? Follow,
        LookAt;
    public CameraBody? Body;
    public float Fov = 32,
        Near = 1,
        Far = 120;

    /// <summary>Seconds of the way into this camera; unset, the rig's.</summary>
    public float? Blend;

    /// <summary>Seconds the look lags behind LookAt, to the side and up.</summary>
    public Vector2 AimDamping;
    public Vector3 LookOffset;

    /// <summary>Where in the picture LookAt is kept.</summary>
    public Vector2 AimScreen = new(.5f);

    /// <summary>Lasting unrest of this camera, such as a hand-held one (1) or an earthquake (5).</summary>
    public float NoiseGain;

    internal static readonly PerGame<List<VirtualCamera>> All = new(() => []);
    View _view;
    int _frame = -2;
    Lag _aim;
    Vector3 _angles;

    protected override void OnEnable()
    {
        if (GameObject.Parent?.GetInParents<StateCamera>() is null)
            All.Value.Add(this);
    }

    protected override void OnDisable() => All.Value.Remove(this);

    /// <summary>After a teleport: no lag from the old place.</summary>
    public void Settle() => _frame = -2;

    /// <summary>Worked out only while it is seen; a camera that comes in begins settled.</summary>
    internal View Look(float dt)
    {
        if (_frame == Time.Frame || !this.Exists())
            return _view;
        bool fresh = _frame < Time.Frame - 1;
        _frame = Time.Frame;
        return _view = See(dt, fresh);
    }

    private protected virtual View See(float dt, bool fresh)
    {
        var v = new View
        {
            At = Transform.Position,
            Turn = Transform.Rotation,
            Fov = Fov,
            Near = Near,
            Far = Far,
            Focus = 10,
        };
        Body?.Place(this, ref v, dt, fresh);
        if (LookAt.Exists())
        {
            var to = LookAt.ToWorldPoint(LookOffset) - v.At;
            v.Focus = to.Length();
            var angles = new Vector3(
                -MathF.Asin(Math.Clamp(to.Y / MathF.Max(v.Focus, 1e-4f), -1, 1)),
                MathF.Atan2(to.X, to.Z),
                0
            );
            if (!fresh)
                angles.Y = _angles.Y + MathF.IEEERemainder(angles.Y - _angles.Y, MathF.Tau); // the short way round
            _angles = angles;
            angles = _aim.Follow(angles, new(AimDamping.Y, AimDamping.X, 0), dt, fresh);
            float h = MathF.Tan(Fov * MathF.PI / 360);
            v.Turn = Quaternion.CreateFromYawPitchRoll(
                angles.Y - MathF.Atan((AimScreen.X * 2 - 1) * h * 16 / 9),
                angles.X + MathF.Atan((AimScreen.Y * 2 - 1) * h),
                0
            );
        }
        return v;
    }
}

public abstract class CameraBody
{
    public abstract void Place(VirtualCamera c, ref View v, float dt, bool fresh);
}

/// <summary>Keeps angle and distance to Follow: the game's own camera. With a second target it shows both and steps back as far as that needs.</summary>
public sealed class Framing : CameraBody
{
    public float Pitch = 47,
        Yaw,
        Distance = 18;
    public Vector3 Offset,
        Damping;

    /// <summary>Metres the target may move before the camera does.</summary>
    public float DeadZone;

    /// <summary>Where in the picture the target stands.</summary>
    public Vector2 Screen = new(.5f);

    /// <summary>Angles count from where the target faces.</summary>
    public bool Behind;
    public Transform? Also;
    public float Margin = 2;
    Lag _lag;
    Vector3 _held;

    public override void Place(VirtualCamera c, ref View v, float dt, bool fresh)
    {
        if (!c.Follow.Exists())
            return;
        var at = c.Follow.Position + Offset;
        float far = Distance,
            h = MathF.Tan(c.Fov * MathF.PI / 360);
        if (Also.Exists())
        {
            far = MathF.Max(far, (Vector3.Distance(at, Also.Position) / 2 + Margin) / h);
            at = (at + Also.Position) / 2;
        }
        if (fresh)
            _held = at;
        var way = at - _held;
        if (way.Length() > DeadZone)
            _held = at - Vector3.Normalize(way) * DeadZone;
        v.Turn = Angles.ToRotation(new(Pitch, Yaw + (Behind ? c.Follow.GameObject.Transform.LocalAngles.Y : 0), 0));
        v.Focus = far;
        v.At =
            _lag.Follow(_held, Damping, dt, fresh)
            - v.Forward * far
            - Vector3.Transform(new((Screen.X * 2 - 1) * h * 16 / 9 * far, (Screen.Y * 2 - 1) * h * far, 0), v.Turn);
    }
}

/// <summary>A smooth line through points, measured in metres.</summary>
public sealed class CameraPath
{
    readonly Vector3[] _points;
    readonly bool _closed;
    readonly float[] _metres;

    public CameraPath(params Vector3[] points)
        : this(points, false) { }

    public static CameraPath Loop(params Vector3[] points) => new(points, true);

    CameraPath(Vector3[] points, bool closed)
    {
        _points = points;
        _closed = closed;
        int n = Spans * 16;
        _metres = new float[n + 1];
        for (int i = 1; i <= n; i++)
            _metres[i] = _metres[i - 1] + Vector3.Distance(Curve((i - 1) / 16f), Curve(i / 16f));
    }

    int Spans => _closed ? _points.Length : _points.Length - 1;

    Vector3 P(int i) =>
        _closed
            ? _points[(i % _points.Length + _points.Length) % _points.Length]
            : _points[Math.Clamp(i, 0, _points.Length - 1)];

    public float Length => _metres[^1];

    Vector3 Curve(float u)
    {
        int i = Math.Clamp((int)u, 0, Spans - 1);
        float t = u - i;
        Vector3 a = P(i - 1),
            b = P(i),
            c = P(i + 1),
            d = P(i + 2);
        return .5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t * t * t);
    }

    public Vector3 At(float metres)
    {
        if (_closed)
            metres -= MathF.Floor(metres / Length) * Length;
        int i = Array.BinarySearch(_metres, Math.Clamp(metres, 0, Length));
        if (i >= 0)
            return Curve(i / 16f);
        i = ~i - 1;
        return Curve((i + (metres - _metres[i]) / (_metres[i + 1] - _metres[i])) / 16f);
    }

    public float Nearest(Vector3 p)
    {
        int best = 0;
        float d = float.MaxValue;
        for (int i = 0; i < _metres.Length; i++)
            if (Vector3.DistanceSquared(Curve(i / 16f), p) is var x && x < d)
            {
                d = x;
                best = i;
            }
        float a = _metres[Math.Max(0, best - 1)],
            b = _metres[Math.Min(_metres.Length - 1, best + 1)];
        for (int i = 0; i < 16; i++)
        {
            float m = a + (b - a) / 3,
                n = b - (b - a) / 3;
            if (Vector3.DistanceSquared(At(m), p) < Vector3.DistanceSquared(At(n), p))
                b = n;
            else
                a = m;
        }
        return (a + b) / 2;
    }
}

/// <summary>Rides a path. Set Metres or Part, or let it keep to the point nearest to Follow.</summary>
public sealed class Dolly(CameraPath path) : CameraBody
{
    public CameraPath Path = path;
    public float Metres,
        Damping;
    public bool Nearest;
    Lag _lag;
    public float Part
    {
        get => Metres / Path.Length;
        set => Metres = value * Path.Length;
    }

    public override void Place(VirtualCamera c, ref View v, float dt, bool fresh)
    {
        if (Nearest && c.Follow.Exists())
            Metres = Path.Nearest(c.Follow.Position);
        v.At = Path.At(_lag.Follow(new(Metres), new(Damping), dt, fresh).X);
    }
}

/// <summary>Cameras in the order they came in, each fading over those before it; a change of mind on the way stays smooth.</summary>
internal sealed class Shots
{
    readonly List<(VirtualCamera Camera, float Length, float Time)> _list = [];
    public VirtualCamera? Live => _list.Count > 0 ? _list[^1].Camera : null;
    public bool IsBlending => _list.Count > 1;

    public void Go(VirtualCamera c, float blend)
    {
        if (blend <= 0 || _list.Count == 0)
            _list.Clear();
        _list.Add((c, blend, -1));
    }

    public View See(float dt)
    {
        for (int i = 1; i < _list.Count; i++)
        {
            var s = _list[i];
            s.Time = s.Time < 0 ? 0 : s.Time + dt;
            _list[i] = s;
            if (s.Time >= s.Length)
            {
                _list.RemoveRange(0, i);
                i = 0;
            }
        }
        var v = _list[0].Camera.Look(dt);
        for (int i = 1; i < _list.Count; i++)
            v = View.Mix(v, _list[i].Camera.Look(dt), E.IO(_list[i].Time / _list[i].Length));
        return v;
    }
}

/// <summary>Shows the camera that belongs to its animator's state. The cameras are its children and do not compete by themselves.</summary>
public sealed class StateCamera : VirtualCamera
{
    public Animator States = null!;
    public Dictionary<string, VirtualCamera> Cameras = [];
    readonly Shots _shots = new();
    public VirtualCamera? Current => _shots.Live;

    private protected override View See(float dt, bool fresh)
    {
        var wanted = States.State != null ? Cameras.GetValueOrDefault(States.State) : null;
        if (wanted.Exists() && wanted != _shots.Live)
            _shots.Go(wanted, fresh ? 0 : wanted.Blend ?? CameraRig.Main?.Blend ?? 0);
        return _shots.Live is null ? base.See(dt, fresh) : _shots.See(dt);
    }
}

/// <summary>Chooses and blends the virtual cameras. It runs after the animators and before all other late calls, so marks on the screen stand still.</summary>
[Order(-1000)]
public sealed class CameraRig : Component
{
    public float Blend = 1;
    public bool Unscaled;
    readonly Shots _shots = new();
    readonly List<(float Strength, float Length, float Time, bool Real)> _shakes = [];
    (object? Owner, VirtualCamera? Camera, float Blend) _taken;
    VirtualCamera? _solo;
    Camera? _camera;
    static readonly PerGame<CameraRig?> Scene = new();
    public static CameraRig? Main => Scene.Value.OrNull();
    public VirtualCamera? Live => _shots.Live;
    public bool IsBlending => _shots.IsBlending;
    public View View { get; private set; }

    /// <summary>The new camera; raised when the change begins.</summary>
    public event Action<VirtualCamera>? Changed;

    /// <summary>Overrules every priority and every timeline; comes and goes with a cut.</summary>
    public VirtualCamera? Solo
    {
        get => _solo;
        set
        {
            if (_solo == value)
                return;
            _solo = value;
            _cut = true;
        }
    }
    bool _cut;

    /// <summary>Shakes add up; each fades out evenly. 1 is a footstep of something big, 5 an explosion.</summary>
    public void Shake(float seconds, float strength, bool real = false) => _shakes.Add((strength, seconds, 0, real));

    public float ShakeNow
    {
        get
        {
            float s = 0;
            foreach (var k in _shakes)
                s += k.Strength * Math.Max(0, 1 - k.Time / k.Length);
            return s;
        }
    }

    internal void Take(object owner, VirtualCamera? c, float blend)
    {
        if (c is not null)
            _taken = (owner, c, blend);
        else if (_taken.Owner == owner)
            _taken = default;
    }

    protected override void OnCreate()
    {
        Scene.Value = this;
        _camera = Get<Camera>();
    }

    protected override void OnLateFrame()
    {
        float dt = Unscaled ? Time.RealDelta : Time.Delta;
        VirtualCamera? best = null;
        float? blend = null;
        if (_solo.Exists())
            best = _solo;
        else if (_taken.Camera.Exists())
        {
            best = _taken.Camera;
            blend = _taken.Blend;
        }
        else
            foreach (var c in VirtualCamera.All.Value)
                if (best is null || c.Priority >= best.Priority)
                    best = c;
        if (best is null)
            return;
        if (best != _shots.Live)
        {
            if (_shots.Live is not null && Vector3.Dot(View.Forward, best.Look(dt).Forward) < -.2f)
                _cut = true; // swinging right round shows nothing but walls
            _shots.Go(best, _cut ? 0 : blend ?? best.Blend ?? Blend);
            Changed?.Invoke(best);
        }
        _cut = false;
        var v = _shots.See(dt);

        float shake = ShakeNow + best.NoiseGain;
        for (int i = _shakes.Count - 1; i >= 0; i--)
        {
            var s = _shakes[i];
            s.Time += s.Real ? Time.RealDelta : Time.Delta;
            _shakes[i] = s;
            if (s.Time >= s.Length)
                _shakes.RemoveAt(i);
        }
        View = v;
        if (shake > 0)
            v = Shaken(v, shake, (float)(Time.RealNow % 1000));
        Transform.Position = v.At;
        Transform.Rotation = v.Turn;
        if (_camera is not null)
            (_camera.Fov, _camera.Near, _camera.Far) = (v.Fov, v.Near, v.Far);
    }

    /// <summary>Moves the picture, not the camera's metres: a shake looks the same from near and far.</summary>
    static View Shaken(View v, float strength, float t)
    {
        float px = strength * .004f * v.Focus * MathF.Tan(v.Fov * MathF.PI / 360) * 2;
        v.At += Vector3.Transform(new(Noise(t * 11, 1) * px, Noise(t * 13, 2) * px, 0), v.Turn);
        v.Turn *= Quaternion.CreateFromAxisAngle(Vector3.UnitZ, Noise(t * 9, 3) * strength * .003f);
        return v;
    }

    static float Noise(float t, int seed)
    {
        int i = (int)MathF.Floor(t);
        return Hash(i) + (Hash(i + 1) - Hash(i)) * E.IO(t - i);
        float Hash(int k)
        {
            uint h = (uint)(k * 374761393 + seed * 668265263);
            h = (h ^ h >> 13) * 1274126177;
            return ((h ^ h >> 16) & 0xffff) / 32768f - 1;
        }
    }
}

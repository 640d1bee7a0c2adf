using Ease = System.Func<float, float>;

namespace Engine;

/// <summary>What a state plays: one clip or a blend of several.</summary>
public abstract class Motion : ISharedData
{
    internal abstract Clip[] Clips { get; }
    internal abstract void Weigh(Animator a, Span<float> weights);
    internal abstract Motion Replace(Func<Clip, Clip> by);
}

public readonly record struct ClipEvent(float At, string Call, object? Argument);

/// <summary>Movement and named moments. Immutable: every method returns a changed copy, so a shared clip can be given events of its own at each use.</summary>
public sealed class Clip : Motion
{
    internal readonly record struct Curve(string Path, Channel Channel, (float At, Vector4 Value)[] Keys, Ease Ease);

    (float At, Vector3 Value, Ease Ease)[]?[] _joints = new (float, Vector3, Ease)[]?[(int)J.Squash + 1];
    readonly Action<Pose, float>? _formula;
    bool _posed;
    (float At, Vector3 Position, float Yaw)[] _travel = [];
    public string Name { get; }
    public float Length { get; }
    public bool Loop { get; private init; }
    public ClipEvent[] Events { get; private set; } = [];
    internal Curve[] Curves = [];

    public Clip(string name, float length, bool loop = false)
    {
        Name = name;
        Length = length;
        Loop = loop;
        _self = [this];
    }

    /// <summary>Cyclic motion as a formula of the phase 0..1.</summary>
    public Clip(string name, float length, Action<Pose, float> formula)
        : this(name, length, true)
    {
        _formula = formula;
        _posed = true;
    }

    Clip With(Action<Clip> change)
    {
        var c = (Clip)MemberwiseClone();
        c._self = [c];
        change(c);
        return c;
    }

    void Check(float at)
    {
        if (at < 0 || at > Length + 1e-4f)
            throw new ArgumentOutOfRangeException($"Clip '{Name}' is {Length} s long: nothing can be at {at} s.");
    }

    /// <summary>A key for some joints, in degrees (Pos in metres, Squash in x).</summary>
    public Clip K(float at, Ease ease, params (J joint, float x, float y, float z)[] joints) =>
        With(c =>
        {
            Check(at);
            c._posed = true;
            c._joints = [.. c._joints];
            foreach (var (j, x, y, z) in joints)
                c._joints[(int)j] = [.. c._joints[(int)j] ?? [], (at, new(x, y, z), ease)];
        });

    /// <summary>Calls the method of that name on the components beside the animator.</summary>
    public Clip On(float at, string call, object? argument = null) =>
        With(c =>
        {
            Check(at);
            c.Events = [.. c.Events.Append(new(at, call, argument)).OrderBy(e => e.At)];
        });

    /// <summary>Moves a property of the object at that path below the animator ("" is its own).</summary>
    public Clip Move(Channel channel, string path, Ease ease, params (float at, float x, float y, float z)[] keys) =>
        With(c =>
        {
            foreach (var k in keys)
                Check(k.at);
            c.Curves =
            [
                .. c.Curves,
                new(path, channel, [.. keys.Select(k => (k.at, new Vector4(k.x, k.y, k.z, 0)))], ease),
            ];
        });

    public Clip Move(Channel channel, string path, params (float at, float x, float y, float z)[] keys) =>
        Move(channel, path, E.IO, keys);

    public Clip Move(Channel channel, string path, params (float at, float value)[] keys) =>
        Move(channel, path, E.IO, keys);

    public Clip Move(Channel channel, string path, Ease ease, params (float at, float value)[] keys) =>
        Move(channel, path, ease, [.. keys.Select(k => (k.at, k.value, k.value, k.value))]);

    /// <summary>Root motion: where the body is, seen from where the clip began; yaw to the right.</summary>
    public Clip Travel(params (float at, Vector3 position, float yaw)[] keys) => With(c => c._travel = keys);

    public bool HasTravel => _travel.Length > 0;
    internal bool Posed => _posed;

    public (Vector3 Position, float Yaw) TravelAt(double phase)
    {
        float t = (float)phase * Length;
        if (_travel.Length == 0)
            return default;
        if (t <= _travel[0].At)
            return (_travel[0].Position, _travel[0].Yaw);
        for (int i = 1; i < _travel.Length; i++)
            if (t < _travel[i].At)
            {
                var (a, b) = (_travel[i - 1], _travel[i]);
                float k = (t - a.At) / (b.At - a.At);
                return (Vector3.Lerp(a.Position, b.Position, k), a.Yaw + (b.Yaw - a.Yaw) * k);
            }
        return (_travel[^1].Position, _travel[^1].Yaw);
    }

    internal void Sample(double phase, Pose pose)
    {
        if (_formula != null)
        {
            _formula(pose, (float)phase);
            return;
        }
        float t = (float)phase * Length;
        for (int j = 0; j < pose.R.Length; j++)
            pose.R[j] = At(_joints[j], t);
        pose.Pos = At(_joints[(int)J.Pos], t);
        pose.Squash = At(_joints[(int)J.Squash], t).X;
    }

    static Vector3 At((float At, Vector3 Value, Ease Ease)[]? keys, float t)
    {
        if (keys == null)
            return default;
        if (t <= keys[0].At)
            return keys[0].Value;
        for (int i = 1; i < keys.Length; i++)
            if (t < keys[i].At)
                return Vector3.Lerp(
                    keys[i - 1].Value,
                    keys[i].Value,
                    keys[i].Ease((t - keys[i - 1].At) / (keys[i].At - keys[i - 1].At))
                );
        return keys[^1].Value;
    }

    internal static Vector4 Sample(in Curve c, float t)
    {
        var keys = c.Keys;
        if (t <= keys[0].At)
            return keys[0].Value;
        for (int i = 1; i < keys.Length; i++)
            if (t < keys[i].At)
                return Vector4.Lerp(
                    keys[i - 1].Value,
                    keys[i].Value,
                    c.Ease((t - keys[i - 1].At) / (keys[i].At - keys[i - 1].At))
                );
        return keys[^1].Value;
    }

    Clip[] _self;
    internal override Clip[] Clips => _self;

    internal override void Weigh(Animator a, Span<float> weights) => weights[0] = 1;

    internal override Motion Replace(Func<Clip, Clip> by) => by(this);
}

/// <summary>Clips mixed by parameters. All keep step: they share one phase, and the turn's length is the weighted mean.</summary>
public sealed class Blend : Motion
{
    readonly AnimFloat _x;
    readonly AnimFloat? _y;
    readonly Vector2[] _at;
    readonly Clip[] _clips;

    Blend(AnimFloat x, AnimFloat? y, Vector2[] at, Clip[] clips)
    {
        _x = x;
        _y = y;
        _at = at;
        _clips = clips;
    }

    public static Blend Line(AnimFloat by, params (float at, Clip clip)[] clips) =>
        new(by, null, [.. clips.Select(c => new Vector2(c.at, 0))], [.. clips.Select(c => c.clip)]);

    /// <summary>For example walking in all directions: stand at (0, 0), forward at (0, 1), to the right at (1, 0).</summary>
    public static Blend Plane(AnimFloat x, AnimFloat y, params (float x, float y, Clip clip)[] clips) =>
        new(x, y, [.. clips.Select(c => new Vector2(c.x, c.y))], [.. clips.Select(c => c.clip)]);

    internal IEnumerable<AnimParameter> Parameters => _y is null ? [_x] : [_x, _y];
    internal override Clip[] Clips => _clips;

    internal override Motion Replace(Func<Clip, Clip> by) => new Blend(_x, _y, _at, [.. _clips.Select(by)]);

    /// <summary>Each clip's weight falls to nothing towards every other clip's place.</summary>
    internal override void Weigh(Animator a, Span<float> weights)
    {
        var p = new Vector2(a.Get(_x), _y is null ? 0 : a.Get(_y));
        float sum = 0;
        for (int i = 0; i < _at.Length; i++)
        {
            float w = 1;
            for (int k = 0; k < _at.Length; k++)
                if (k != i)
                {
                    var d = _at[k] - _at[i];
                    w = MathF.Min(w, 1 - Vector2.Dot(p - _at[i], d) / d.LengthSquared());
                }
            sum += weights[i] = MathF.Max(0, w);
        }
        for (int i = 0; i < _at.Length; i++)
            weights[i] /= sum;
    }
}

/// <summary>A property that clips can move on scene objects.</summary>
public sealed class Channel : ISharedData
{
    readonly Func<GameObject, object?> _find;
    internal readonly Func<object, Vector4> Get;
    internal readonly Action<object, Vector4> Set;

    Channel(Func<GameObject, object?> find, Func<object, Vector4> get, Action<object, Vector4> set)
    {
        _find = find;
        Get = get;
        Set = set;
    }

    internal object? Find(GameObject g) => _find(g);

    public static readonly Channel Position =
            new(
                g => g.Transform,
                o => new(((Transform)o).LocalPosition, 0),
                (o, v) => ((Transform)o).LocalPosition = v.AsVector3()
            ),
        Turn =
            new(
                g => g.Transform,
                o => new(Near(((Transform)o).LocalAngles), 0),
                (o, v) => ((Transform)o).LocalAngles = v.AsVector3()
            ),
        Size =
            new(
                g => g.Transform,
                o => new(((Transform)o).LocalScale, 0),
                (o, v) => ((Transform)o).LocalScale = v.AsVector3()
            ),
        Active = new(g => g, o => new(((GameObject)o).Active ? 1 : 0), (o, v) => ((GameObject)o).Active = v.X > .5f);

    public static Channel Of<T>(Func<T, float> get, Action<T, float> set)
        where T : Component => new(g => g.Get<T>(), o => new(get((T)o)), (o, v) => set((T)o, v.X));

    static Vector3 Near(Vector3 a) =>
        new(a.X > 180 ? a.X - 360 : a.X, a.Y > 180 ? a.Y - 360 : a.Y, a.Z > 180 ? a.Z - 360 : a.Z);
}

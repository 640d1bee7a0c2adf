namespace Engine;

/// <summary>
/// Movement and named moments. Immutable: every method returns a changed copy, so a shared clip can be given events of
/// its own at each use.
/// </summary>
public sealed class Clip : Motion
{
    private readonly Action<Pose, float>? _formula;
    private KeyTrack?[] _joints = new KeyTrack?[(int)J.Squash + 1];
    private TravelKey[] _travel = [];
    private Clip[] _self;
    private bool _isMirrored;

    public Clip(string name, float length, bool loop = false)
    {
        Name = name;
        Length = length;
        Loop = loop;
        _self = [this];
    }

    /// <summary>Cyclic motion as a formula of the phase 0 to 1.</summary>
    public Clip(string name, float length, Action<Pose, float> formula)
        : this(name, length, true)
    {
        _formula = formula;
        HasPose = true;
    }

    public string Name { get; private set; }

    /// <summary>The length in seconds.</summary>
    public float Length { get; }

    public bool Loop { get; }

    /// <summary>The events in order of time.</summary>
    public ClipEvent[] Events { get; private set; } = [];

    public bool HasTravel => _travel.Length > 0;

    /// <summary>Whether it moves objects of a scene, which must then lie below the animator.</summary>
    public bool MovesObjects => Curves.Length > 0;

    /// <summary>False for clips that only move scene objects or raise events.</summary>
    internal bool HasPose { get; private set; }

    internal ClipCurve[] Curves { get; private set; } = [];

    internal override Clip[] Clips => _self;

    /// <summary>
    /// A key for some joints, in degrees (Pos in metres, Squash in x), in place of an earlier one at that moment. The
    /// easing shapes the way to this key.
    /// </summary>
    public Clip K(float at, Func<float, float> ease, params (J joint, float x, float y, float z)[] joints)
    {
        Check(at);
        var copy = Copy();
        copy.HasPose = true;
        copy._joints = [.. _joints];
        foreach (var (joint, x, y, z) in joints)
            copy._joints[(int)joint] = (copy._joints[(int)joint] ?? KeyTrack.Empty).Replace(at, new(x, y, z, 0), ease);
        return copy;
    }

    /// <summary>Calls the method of that name on the components beside the animator.</summary>
    public Clip On(float at, string call, object? argument = null)
    {
        Check(at);
        var copy = Copy();
        copy.Events = [.. Events.Append(new(at, call, argument)).OrderBy(e => e.At)];
        return copy;
    }

    /// <summary>The same movement of the body with left and right exchanged.</summary>
    public Clip Mirrored(string name)
    {
        var copy = Copy();
        copy.Name = name;
        copy._isMirrored = !_isMirrored;
        return copy;
    }

    /// <summary>Moves a property of the object at that path below the animator ("" is its own).</summary>
    public Clip Move(
        Channel channel,
        string path,
        Func<float, float> ease,
        params (float at, float x, float y, float z)[] keys
    ) => Move(channel, path, ease, keys.Select(key => (key.at, new Vector4(key.x, key.y, key.z, 0))));

    public Clip Move(Channel channel, string path, params (float at, float x, float y, float z)[] keys) =>
        Move(channel, path, E.IO, keys);

    /// <summary>One number; for sizes and the like all three axes.</summary>
    public Clip Move(Channel channel, string path, Func<float, float> ease, params (float at, float value)[] keys) =>
        Move(channel, path, ease, keys.Select(key => (key.at, new Vector4(key.value))));

    public Clip Move(Channel channel, string path, params (float at, float value)[] keys) =>
        Move(channel, path, E.IO, keys);

    public Clip Move(Channel channel, string path, params (float at, Color value)[] keys) =>
        Move(
            channel,
            path,
            E.IO,
            keys.Select(key => (key.at, new Vector4(key.value.R, key.value.G, key.value.B, key.value.A)))
        );

    /// <summary>
    /// Root motion: where the body is, in world units seen from where the clip began; yaw in degrees to the right.
    /// </summary>
    public Clip Travel(params (float at, Vector3 position, float yaw)[] keys)
    {
        var copy = Copy();
        copy._travel = [.. keys.Select(key => new TravelKey(key.at, key.position, key.yaw))];
        return copy;
    }

    public (Vector3 Position, float Yaw) TravelAt(double phase)
    {
        if (_travel.Length == 0)
            return default;

        var time = (float)phase * Length;
        if (time <= _travel[0].At)
            return (_travel[0].Position, _travel[0].Yaw);

        for (var i = 1; i < _travel.Length; i++)
            if (time < _travel[i].At)
            {
                var (from, to) = (_travel[i - 1], _travel[i]);
                var part = (time - from.At) / (to.At - from.At);
                return (Vector3.Lerp(from.Position, to.Position, part), float.Lerp(from.Yaw, to.Yaw, part));
            }
        return (_travel[^1].Position, _travel[^1].Yaw);
    }

    /// <summary>Writes the whole pose at that phase (0 to 1).</summary>
    public void Sample(double phase, Pose pose)
    {
        SampleAsMade(phase, pose);
        if (_isMirrored)
            pose.Mirror();
    }

    private void SampleAsMade(double phase, Pose pose)
    {
        if (_formula != null)
        {
            pose.Clear();
            _formula(pose, (float)phase);
            return;
        }
        var time = (float)phase * Length;
        for (var joint = 0; joint < pose.R.Length; joint++)
            pose.R[joint] = KeyAt(joint, time);
        pose.Pos = KeyAt((int)J.Pos, time);
        pose.Squash = KeyAt((int)J.Squash, time).X;
    }

    internal override void Weigh(Animator animator, Span<float> weights) => weights[0] = 1;

    internal override Motion Replace(Func<Clip, Clip> by) => by(this);

    private Vector3 KeyAt(int joint, float time) => _joints[joint]?.At(time).AsVector3() ?? default;

    private Clip Move(
        Channel channel,
        string path,
        Func<float, float> ease,
        IEnumerable<(float At, Vector4 Value)> keys
    )
    {
        var track = KeyTrack.Empty;
        foreach (var (at, value) in keys)
        {
            Check(at);
            track = track.With(at, value, ease);
        }
        var copy = Copy();
        copy.Curves = [.. Curves, new(path, channel, track)];
        return copy;
    }

    private Clip Copy()
    {
        var copy = (Clip)MemberwiseClone();
        copy._self = [copy];
        return copy;
    }

    private void Check(float at)
    {
        if (at < 0 || at > Length + 1e-4f)
            throw new ArgumentOutOfRangeException(
                nameof(at),
                $"Clip '{Name}' is {Length} s long: nothing can be at {at} s."
            );
    }

    private readonly record struct TravelKey(float At, Vector3 Position, float Yaw);
}

/// <summary>How a clip moves one property of one object.</summary>
internal sealed record ClipCurve(string Path, Channel Channel, KeyTrack Keys);

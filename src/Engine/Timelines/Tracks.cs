/*
 * Turns the time of a timeline into the state of bound objects: their activity, animation, pose,
 * numbers, sounds, camera shots and method calls. The player calls Show with the time it has come
 * to, Fire when a cue's moment is reached, and Release when it stops or another object is bound.
 * Show works out the state from the time itself, so a jump needs no replay of what lies between.
 * Cues are read when the timeline starts, and the index given to Fire counts in the order in which
 * the track yielded them. The animation and transform tracks also remember where the object stood,
 * until Release.
 */
using System.Collections;
using Ease = System.Func<float, float>;

namespace Engine;

/// <summary>Methods called at moments, by name on the bound object's components or directly.</summary>
public sealed class SignalTrack(string name = "", object? target = null) : Track(name, target), IEnumerable
{
    /// <summary>
    /// Call and Do exclude each other: one Add fills the name, the other the delegate. The position
    /// in this list is the cue index, so signals may be added out of time order but not moved
    /// during play.
    /// </summary>
    readonly List<(double At, string? Call, object? Argument, Action? Do)> _signals = [];

    public void Add(double at, string call, object? argument = null) => _signals.Add((at, call, argument, null));

    public void Add(double at, Action call) => _signals.Add((at, null, null, call));

    public override double End => _signals.Count == 0 ? 0 : _signals.Max(s => s.At);
    protected internal override IEnumerable<double> Cues => _signals.Select(s => s.At);

    protected internal override void Fire(int cue, TimelinePlayer player)
    {
        var s = _signals[cue];
        if (s.Do != null)
        {
            // The error is reported and goes no further, so the player's loop carries on with the
            // cues that are still due in this frame.
            try
            {
                s.Do();
            }
            catch (Exception e)
            {
                Game.Current.Report(e, player);
            }
        }
        else if (Object is { } g && !Messages.Send(g, s.Call!, s.Argument))
            Game.Current.Report(
                new MissingMethodException($"signal '{s.Call}' of track '{Name}': {g} has no such method"),
                player
            );
    }

    IEnumerator IEnumerable.GetEnumerator() => _signals.GetEnumerator();
}

/// <summary>The bound object is active while one of the spans runs.</summary>
public sealed class ActivationTrack(string name, object? target = null, bool? after = null)
    : Track(name, target),
        IEnumerable
{
    readonly List<(double Start, double End)> _spans = [];

    public void Add(double start, double end) => _spans.Add((start, end));

    /// <summary>
    /// At least one span must have been added before this is read, because Max throws on an empty
    /// list of numbers.
    /// </summary>
    public override double End => _spans.Max(s => s.End);

    protected internal override void Show(double time, TimelinePlayer player)
    {
        if (Object is { } g)
        {
            // Spans may overlap, as one that runs is enough. A span's end is exclusive except at
            // the end of the timeline: with a span from 1 to 3 in a timeline of 5, the object is
            // already inactive at 3.
            bool on = false;
            foreach (var (a, b) in _spans)
                on |= player.Runs(a, b);
            g.Active = on;
        }
    }

    protected internal override void Release(TimelinePlayer player)
    {
        // Without a value for afterwards the object stays as the last Show left it.
        if (after is { } on && Object is { } g)
            g.Active = on;
    }

    IEnumerator IEnumerable.GetEnumerator() => _spans.GetEnumerator();
}

/// <summary>One clip on an animation track. Position and rotation say where in the world its movement begins; unset, it begins where the body stands.</summary>
public sealed class TrackClip(double start, Clip clip, double length, double from, float speed)
{
    public double Start = start,
        Length = length,
        From = from;
    public Clip Clip = clip;
    public float Speed = speed;
    /// <summary>
    /// Keeps the clip in force after its end even if the animator has a controller, which would
    /// otherwise take over.
    /// </summary>
    public bool Hold;
    public Vector3? Position;
    public Quaternion? Rotation;
    /// <summary>
    /// Set at the clip's first step of movement and cleared on Release or when time goes back
    /// before Start, so that the next pass takes a new starting place.
    /// </summary>
    internal (Vector3, Quaternion)? Begin;
    public double End => Start + Length;

    internal double PhaseAt(double time)
    {
        // With From 0.5, Start 10, Speed 1 and a clip of 2 seconds, time 12 gives 1.25: a looping
        // clip shows phase 0.25, another stays at 1.
        double t = (From + (time - Start) * Speed) / Clip.Length;
        return Clip.Loop ? t - Math.Floor(t) : Math.Clamp(t, 0, 1);
    }
}

/// <summary>Plays clips on the bound object's animator; overlapping clips fade into each other. Between clips the object's own controller goes on; without one it keeps the last frame.</summary>
public sealed class AnimationTrack(string name, object? target = null) : Track(name, target), IEnumerable
{
    public List<TrackClip> Clips { get; } = [];
    readonly List<(TrackClip Clip, ClipEvent Event)> _events = [];

    public TrackClip Add(
        double start,
        Clip clip,
        double length = 0,
        double from = 0,
        float speed = 1,
        bool hold = false
    )
    {
        // Without a length the clip runs to its own end: 3 seconds of clip from second 1 at speed
        // 2 take 1 second.
        var c = new TrackClip(start, clip, length > 0 ? length : (clip.Length - from) / speed, from, speed)
        {
            Hold = hold,
        };
        // Keeps the clips sorted by start, with equal starts in the order of adding. If none
        // starts earlier, FindLastIndex gives -1 and the clip goes to the front. Show relies on
        // this order to find the present clip and the one before it.
        int i = Clips.FindLastIndex(o => o.Start <= start) + 1;
        Clips.Insert(i, c);
        return c;
    }

    public override double End => Clips.Count == 0 ? 0 : Clips.Max(c => c.End);
    /// <summary>
    /// Looks in the children too, inactive ones included, and adds an animator to the object if
    /// there is none. Merely reading this can therefore change the object.
    /// </summary>
    Animator? Body => Object is { } g ? g.GetInChildren<Animator>(true) ?? g.Add(new Animator()) : null;

    protected internal override IEnumerable<double> Cues
    {
        get
        {
            // The list is filled in step with the moments yielded, so a cue's index finds its
            // event in Fire. Each new enumeration builds it again from the start.
            _events.Clear();
            foreach (var c in Clips)
            foreach (var e in c.Clip.Events)
                for (double at = c.Start + (e.At - c.From) / c.Speed; at <= c.End + 1e-6; at += c.Clip.Length / c.Speed)
                {
                    // An event before the clip's start is passed over, but a loop may bring it
                    // round again. With Start 10, From 1 and a looping clip of 2 seconds at speed
                    // 1, an event at 0.5 falls on 9.5, which is skipped, and then on 11.5.
                    if (at >= c.Start - 1e-6)
                    {
                        _events.Add((c, e));
                        yield return at;
                    }
                    if (!c.Clip.Loop)
                        break;
                }
        }
    }

    protected internal override void Fire(int cue, TimelinePlayer player) =>
        Body?.Raise(_events[cue].Event.Call, _events[cue].Event.Argument);

    protected internal override void Show(double time, TimelinePlayer player)
    {
        if (Body is not { } body)
            return;
        TrackClip? now = null,
            under = null;
        // Ends with the latest clip begun in now and the one before it in under; no more than
        // these two are mixed. Clips still ahead forget their starting place, which matters after
        // a jump back.
        foreach (var c in Clips)
            if (c.Start <= time + 1e-6)
            {
                under = now;
                now = c;
            }
            else
                c.Begin = null;
        // The track lets go before its first clip, or after a clip that is not held when a
        // controller can take over. Without a controller the clip's last frame stays.
        bool free = now == null || !player.Runs(now.Start, now.End) && !now.Hold && body.Controller != null;
        // Finishes the movement of the clip that is being left. If it ends at 2 and the frames
        // fall on 1.95 and 2.05, this walks it to 2. It must come before the next clip's Walk,
        // which takes the body's place as its own beginning.
        if (_walking is { } last && (free || last != now))
        {
            if (time >= last.Start)
                Walk(body, last, Math.Min(last.End, last == now || now == null ? time : now.Start));
            _walking = null;
        } // no step is lost between two frames
        if (free || now == null)
        {
            body.Release(this);
            return;
        }
        // The fade lasts as long as the overlap. If the earlier clip ends at 3 and this one starts
        // at 2, time 2.5 gives 0.5 before easing.
        bool mixed = under != null && under.End > now.Start + 1e-6 && time < under.End;
        float mix = mixed ? E.IO((float)((time - now.Start) / (under!.End - now.Start))) : 1;
        body.Drive(
            this,
            mixed ? under!.Clip : null,
            mixed ? under!.PhaseAt(time) : 0,
            now.Clip,
            now.PhaseAt(Math.Min(time, now.End)),
            mix
        );
        if (now.Clip.HasTravel || now.Position != null || now.Rotation != null)
            Walk(body, _walking = now, Math.Min(time, now.End));
    }

    TrackClip? _walking;

    static void Walk(Animator body, TrackClip c, double time)
    {
        // The beginning is stored once and the travel is added to it, not to the last frame's
        // place, so showing the same moment twice does not move the body further.
        c.Begin ??= (body.Transform.Position, body.Transform.Rotation);
        var (at, turn) = (c.Position ?? c.Begin.Value.Item1, c.Rotation ?? c.Begin.Value.Item2);
        var (way, yaw) = c.Clip.TravelAt(c.PhaseAt(time));
        body.Place(
            at + Vector3.Transform(way, turn),
            turn * Quaternion.CreateFromAxisAngle(Vector3.UnitY, yaw * MathF.PI / 180)
        );
    }

    protected internal override void Release(TimelinePlayer player)
    {
        // Forgetting the beginnings lets the next run, or a newly bound object, start from where
        // the body stands then.
        foreach (var c in Clips)
            c.Begin = null;
        _walking = null;
        Body?.Release(this);
    }

    IEnumerator IEnumerable.GetEnumerator() => Clips.GetEnumerator();
}

/// <summary>Moves the bound object through local poses, beginning where it stands.</summary>
public sealed class TransformTrack(string name, object? target = null) : Track(name, target), IEnumerable
{
    readonly List<(double At, Vector3 Position, Vector3? Angles, Ease Ease)> _keys = [];
    (Vector3 at, Quaternion turn)? _begin;

    public void Add(double at, Vector3 position, Vector3? angles = null, Ease? ease = null) =>
        _keys.Add((at, position, angles, ease ?? E.IO));

    /// <summary>
    /// Takes the last key added, so there must be one, and keys must be added in order of time.
    /// </summary>
    public override double End => _keys[^1].At;

    protected internal override void Show(double time, TimelinePlayer player)
    {
        if (Object?.Transform is not { } t)
            return;
        // Taken at the first Show after a Release; later calls must not read the pose again, as it
        // is by then this track's own result.
        _begin ??= (t.LocalPosition, t.LocalRotation);
        double from = 0;
        var (at, turn) = _begin.Value;
        foreach (var k in _keys)
        {
            // A key without angles keeps the rotation reached so far.
            var to = k.Angles is { } a ? Angles.ToRotation(a) : turn;
            // Passed keys become the start of the next stretch: with keys at 2 and 4, time 3 gives
            // 0.5 before easing. After the last key its pose stays.
            if (time < k.At)
            {
                float part = k.Ease((float)((time - from) / (k.At - from)));
                at = Vector3.Lerp(at, k.Position, part);
                turn = Quaternion.Slerp(turn, to, part);
                break;
            }
            (from, at, turn) = (k.At, k.Position, to);
        }
        t.LocalPosition = at;
        t.LocalRotation = turn;
    }

    protected internal override void Release(TimelinePlayer player) => _begin = null;

    IEnumerator IEnumerable.GetEnumerator() => _keys.GetEnumerator();
}

/// <summary>Any number over time: a material's value, a light, the fog. With a value for afterwards it is set back when the timeline stops.</summary>
public sealed class ValueTrack<T>(string name, Action<T, float> set, T? target = null, float? after = null)
    : Track(name, target),
        IEnumerable
    where T : class
{
    readonly List<(double Start, double End, float From, float To, Ease Ease)> _spans = [];

    public void Add(double start, double end, float from, float to, Ease? ease = null) =>
        _spans.Add((start, end, from, to, ease ?? E.Lin));

    public override double End => _spans.Max(s => s.End);

    protected internal override void Show(double time, TimelinePlayer player)
    {
        if (Find<T>() is not { } o)
            return;
        // Searches from the back, so among spans already begun the one added last wins. A finished
        // span keeps its final value, since the share is capped at 1: a span from 1 to 3 gives 0.5
        // at 2 and 1 at 5, before easing. Before any span begins nothing is set.
        for (int i = _spans.Count - 1; i >= 0; i--)
        {
            var s = _spans[i];
            if (time < s.Start)
                continue;
            set(o, s.From + (s.To - s.From) * s.Ease((float)Math.Min(1, (time - s.Start) / (s.End - s.Start))));
            return;
        }
    }

    protected internal override void Release(TimelinePlayer player)
    {
        // With no value for afterwards the last number set remains.
        if (after is { } v && Find<T>() is { } o)
            set(o, v);
    }

    IEnumerator IEnumerable.GetEnumerator() => _spans.GetEnumerator();
}

/// <summary>What a sound track needs of an audio source.</summary>
public interface ISoundPlayer
{
    void Play(object sound);
}

/// <summary>Starts sounds. While the timeline is being skipped they stay silent.</summary>
public sealed class SoundTrack(string name = "", object? target = null) : Track(name, target), IEnumerable
{
    readonly List<(double At, object Sound)> _sounds = [];

    public void Add(double at, object sound) => _sounds.Add((at, sound));

    public override double End => _sounds.Max(s => s.At);
    protected internal override IEnumerable<double> Cues => _sounds.Select(s => s.At);

    protected internal override void Fire(int cue, TimelinePlayer player)
    {
        // Above double speed the sound is left out for good, as its cue is already counted as
        // passed.
        if (player.Speed <= 2)
            Find<ISoundPlayer>()?.Play(_sounds[cue].Sound);
    }

    IEnumerator IEnumerable.GetEnumerator() => _sounds.GetEnumerator();
}

/// <summary>Cuts and blends. Bound to a camera rig, or by itself to the scene's; when no shot runs, the rig's own choice comes back.</summary>
public sealed class CameraTrack(string name = "Cam", object? target = null) : Track(name, target), IEnumerable
{
    readonly List<(double Start, double End, VirtualCamera Camera, float Blend)> _shots = [];

    /// <param name="blend">Seconds of movement from the shot before; 0 is a cut.</param>
    public void Add(double start, double end, VirtualCamera camera, float blend = 0) =>
        _shots.Add((start, end, camera, blend));

    public override double End => _shots.Max(s => s.End);
    /// <summary>
    /// The scene's main rig serves when nothing is bound or no rig is found on the bound object.
    /// </summary>
    CameraRig? Rig => Find<CameraRig>() ?? CameraRig.Main;

    protected internal override void Show(double time, TimelinePlayer player)
    {
        // Where shots overlap, the one added first wins. Where one ends as another starts, the
        // later one is shown, since a shot's end is exclusive before the timeline's end.
        foreach (var s in _shots)
            if (player.Runs(s.Start, s.End))
            {
                Rig?.Take(this, s.Camera, s.Blend);
                return;
            }
        // Taking with no camera gives up this track's hold on the rig.
        Rig?.Take(this, null, 0);
    }

    protected internal override void Release(TimelinePlayer player) => Rig?.Take(this, null, 0);

    IEnumerator IEnumerable.GetEnumerator() => _shots.GetEnumerator();
}

using System.Collections;

namespace Engine;

/// <summary>
/// Plays clips on the bound object's animator; overlapping clips fade into each other. Between clips the object's own
/// controller goes on; without one it keeps the last picture.
/// </summary>
public sealed class AnimationTrack(string name, object? target = null) : Track(name, target), IEnumerable
{
    private readonly List<ClipEvent> _events = [];
    private TrackClip? _walking;

    /// <summary>The clips in order of their start.</summary>
    public List<TrackClip> Clips { get; } = [];

    public override double End => Clips.Count == 0 ? 0 : Clips.Max(clip => clip.End);

    protected internal override IEnumerable<double> Cues
    {
        get
        {
            _events.Clear();
            foreach (var clip in Clips)
            foreach (var (at, clipEvent) in clip.Events())
            {
                _events.Add(clipEvent);
                yield return at;
            }
        }
    }

    private Animator? Body =>
        Object is { } target ? target.GetInChildren<Animator>(true) ?? target.Add(new Animator()) : null;

    /// <param name="length">Seconds on the timeline; 0 plays the clip to its end.</param>
    /// <param name="from">Where in the clip to begin, in seconds.</param>
    public TrackClip Add(
        double start,
        Clip clip,
        double length = 0,
        double from = 0,
        float speed = 1,
        bool hold = false
    )
    {
        var added = new TrackClip(start, clip, length > 0 ? length : (clip.Length - from) / speed, from, speed)
        {
            Hold = hold,
        };
        Clips.Insert(Clips.FindLastIndex(other => other.Start <= start) + 1, added);
        return added;
    }

    /// <summary>
    /// Moves the first clip there, and all others that have a place of their own by the same way. For a scene that
    /// starts where its hero stands.
    /// </summary>
    public void BeginAt(Vector3 position, Quaternion rotation)
    {
        if (Clips is not [var first, ..])
            return;

        var way = position - (first.Position ?? position);
        var turn = rotation * Quaternion.Inverse(first.Rotation ?? rotation);
        foreach (var clip in Clips)
            (clip.Position, clip.Rotation) = (clip.Position + way, turn * clip.Rotation);
        (first.Position, first.Rotation) = (position, rotation);
    }

    protected internal override void Fire(int cue, TimelinePlayer player) =>
        Body?.Raise(_events[cue].Call, _events[cue].Argument);

    protected internal override void Show(double time, TimelinePlayer player)
    {
        if (Body is not { } body)
            return;

        FindClips(time, out var current, out var under);
        var isFree =
            current == null || !player.Runs(current.Start, current.End) && !current.Hold && body.Controller != null;
        FinishWalk(body, time, current, isFree);
        if (isFree)
        {
            body.Release(this);
            return;
        }
        Drive(body, time, current!, under);
        if (current!.MovesBody)
        {
            _walking = current;
            Walk(body, current, Math.Min(time, current.End));
        }
    }

    protected internal override void Release(TimelinePlayer player)
    {
        foreach (var clip in Clips)
            clip.Begin = null;
        _walking = null;
        if (Object?.GetInChildren<Animator>(true) is { } body)
            body.Release(this);
    }

    IEnumerator IEnumerable.GetEnumerator() => Clips.GetEnumerator();

    private static void Walk(Animator body, TrackClip clip, double time)
    {
        clip.Begin ??= (body.Transform.Position, body.Transform.Rotation);
        var place = clip.Position ?? clip.Begin.Value.Position;
        var turn = clip.Rotation ?? clip.Begin.Value.Rotation;
        var (way, yaw) = clip.Clip.TravelAt(clip.PhaseAt(time));
        body.Place(
            place + Vector3.Transform(way, turn),
            turn * Quaternion.CreateFromAxisAngle(Vector3.UnitY, float.DegreesToRadians(yaw))
        );
    }

    private void FindClips(double time, out TrackClip? current, out TrackClip? under)
    {
        current = under = null;
        foreach (var clip in Clips)
            if (clip.Start <= time + 1e-6)
                (under, current) = (current, clip);
            else
                clip.Begin = null;
    }

    /// <summary>Walks the last clip to its end, so that no step is lost between two frames.</summary>
    private void FinishWalk(Animator body, double time, TrackClip? current, bool isFree)
    {
        if (_walking is not { } last || !isFree && last == current)
            return;

        if (time >= last.Start)
            Walk(body, last, Math.Min(last.End, last == current || current == null ? time : current.Start));
        _walking = null;
    }

    private void Drive(Animator body, double time, TrackClip current, TrackClip? under)
    {
        var phase = current.PhaseAt(time);
        if (under == null || under.End <= current.Start + 1e-6 || time >= under.End)
        {
            body.Drive(this, null, 0, current.Clip, phase, 1);
            return;
        }
        var part = (float)((time - current.Start) / (under.End - current.Start));
        body.Drive(this, under.Clip, under.PhaseAt(time), current.Clip, phase, E.IO(part));
    }
}

namespace Engine;

/// <summary>One clip on an animation track.</summary>
public sealed class TrackClip(double start, Clip clip, double length, double from, float speed)
{
    public Clip Clip { get; set; } = clip;
    public double Start { get; set; } = start;
    public double Length { get; set; } = length;

    /// <summary>Where in the clip it begins, in seconds.</summary>
    public double From { get; set; } = from;

    public float Speed { get; set; } = speed;

    /// <summary>
    /// True if its last picture stays until the next clip, also on an object with a controller of its own.
    /// </summary>
    public bool Hold { get; set; }

    /// <summary>Where in the world the clip's movement begins; unset, it begins where the body stands.</summary>
    public Vector3? Position { get; set; }

    public Quaternion? Rotation { get; set; }

    public double End => Start + Length;

    internal bool MovesBody => Clip.HasTravel || Position != null || Rotation != null;

    /// <summary>Where the body stood when the clip began.</summary>
    internal (Vector3 Position, Quaternion Rotation)? Begin { get; set; }

    internal double PhaseAt(double time)
    {
        var phase = (From + (Math.Min(time, End) - Start) * Speed) / Clip.Length;
        return Clip.Loop ? phase - Math.Floor(phase) : Math.Clamp(phase, 0, 1);
    }

    /// <summary>The clip's events in seconds of the timeline.</summary>
    internal IEnumerable<(double At, ClipEvent Event)> Events()
    {
        const double tolerance = 1e-6;
        foreach (var clipEvent in Clip.Events)
        {
            var at = Start + (clipEvent.At - From) / Speed;
            while (Clip.Loop && at < Start - tolerance)
                at += Clip.Length / Speed;
            for (; at >= Start - tolerance && at <= End + tolerance; at += Clip.Length / Speed)
            {
                yield return (at, clipEvent);
                if (!Clip.Loop)
                    break;
            }
        }
    }
}

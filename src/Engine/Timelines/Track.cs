namespace Engine;

/// <summary>One output of a timeline. The name is what objects are bound to at run time.</summary>
public abstract class Track(string name, object? target)
{
    public string Name => name;

    /// <summary>A scene object, or a component of it.</summary>
    public object? Target { get; set; } = target;

    /// <summary>The end in seconds of the timeline.</summary>
    public abstract double End { get; }

    /// <summary>Moments at which <see cref="Fire"/> is called. Read when the timeline starts.</summary>
    protected internal virtual IEnumerable<double> Cues => [];

    protected GameObject? Object =>
        Target switch
        {
            GameObject target => target.OrNull(),
            Component target => target.Exists() ? target.GameObject : null,
            Transform target => target.Exists() ? target.GameObject : null,
            _ => null,
        };

    /// <param name="cue">Its place among <see cref="Cues"/>.</param>
    protected internal virtual void Fire(int cue, TimelinePlayer player) { }

    /// <summary>Puts everything the track moves where it belongs at that time.</summary>
    protected internal virtual void Show(double time, TimelinePlayer player) { }

    /// <summary>Called when the timeline has stopped, or another object is bound.</summary>
    protected internal virtual void Release(TimelinePlayer player) { }

    protected T? Find<T>()
        where T : class => Target is T target ? target.OrNull() : Object?.Get<T>() ?? Object?.GetInChildren<T>(true);
}

using System.Collections;

namespace Engine;

/// <summary>
/// A cutscene as data: tracks with names, to which objects are bound. It belongs to one player, so its clips may be
/// changed.
/// </summary>
/// <param name="length">At least this many seconds; by default as long as its tracks.</param>
public sealed class Timeline(double length = 0) : IEnumerable<Track>
{
    public List<Track> Tracks { get; } = [];

    /// <summary>Moments at which a skip stops, for example where a line of dialogue waits.</summary>
    public List<double> Stops { get; init; } = [];

    public double Length => Math.Max(length, Tracks.Count == 0 ? 0 : Tracks.Max(track => track.End));

    public void Add(Track track) => Tracks.Add(track);

    public IEnumerator<Track> GetEnumerator() => Tracks.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}

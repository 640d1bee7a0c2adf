/*
 * Starts the sound listed at a cue's index when the player reaches its moment, provided the bound
 * object offers an ISoundPlayer.
 */
using System.Collections;

namespace Engine;

/// <summary>Starts sounds. While the timeline is being skipped they stay silent.</summary>
public sealed class SoundTrack(string name = "", object? target = null) : Track(name, target), IEnumerable
{
    private const float FastestHeard = 2;

    private readonly List<(double At, object Sound)> _sounds = [];

    public override double End => _sounds.Count == 0 ? 0 : _sounds.Max(sound => sound.At);

    protected internal override IEnumerable<double> Cues => _sounds.Select(sound => sound.At);

    public void Add(double at, object sound) => _sounds.Add((at, sound));

    protected internal override void Fire(int cue, TimelinePlayer player)
    {
        // At the default skip speed of 10 the sound is dropped, not postponed, because the player
        // has already counted its cue as passed.
        if (player.Speed <= FastestHeard)
            Find<ISoundPlayer>()?.Play(_sounds[cue].Sound);
    }

    IEnumerator IEnumerable.GetEnumerator() => _sounds.GetEnumerator();
}

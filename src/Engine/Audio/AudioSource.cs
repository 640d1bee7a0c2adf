namespace Engine;

/// <summary>
/// Plays clips at its object's place. Calls take effect at the end of the frame; time follows the real clock.
/// </summary>
[Order(-100)]
public sealed class AudioSource : Component, ISoundPlayer
{
    private readonly Playback _main;

    public AudioSource() => _main = new Playback(this);

    public AudioClip? Clip { get; set; }
    public AudioGroup? Output { get; set; }
    public bool PlayOnEnable { get; set; }
    public bool Mute { get; set; }

    /// <summary>Goes on at the clip's beginning without a gap and never ends. One-shots loop too.</summary>
    public bool Loop { get; set; }

    /// <summary>0 is the most important. Counts when there are more sounds than the device has voices.</summary>
    public byte Priority { get; set; } = 128;

    public float Volume { get; set; } = 1;

    /// <summary>Speed; 0 stands still, and below it the clip runs back unheard and ends at its beginning.</summary>
    public float Pitch { get; set; } = 1;

    /// <summary>-1 left to 1 right, as far as the source is not in space.</summary>
    public float Pan { get; set; }

    /// <summary>0 plays as on a record, 1 in space: direction and distance count.</summary>
    public float SpatialBlend { get; set; }

    /// <summary>Degrees over which a sound in space is spread.</summary>
    public float Spread { get; set; }
    public float MinDistance { get; set; } = 1;
    public float MaxDistance { get; set; } = 500;
    public AudioRolloff Rolloff { get; set; }

    /// <summary>Volume over distance, where 1 is the maximum distance.</summary>
    public Curve? RolloffCurve { get; set; }

    /// <summary>Share that goes into the room's echo.</summary>
    public float ReverbMix { get; set; } = 1;
    public bool BypassReverb { get; set; }

    public bool IsPlaying => _main is { IsStarted: true, IsPaused: false, HasEnded: false };
    public bool IsPaused => _main.IsPaused;

    /// <summary>In samples of the clip. After its end it stays at the clip's length until the next call.</summary>
    [Runtime]
    public int Position
    {
        get => (int)_main.Position;
        set => _main.Seek(value);
    }

    internal float Gain => Mute ? 0 : Math.Clamp(Volume, 0, 1) * (Output?.Gain ?? 1);

    /// <summary>
    /// From the beginning. A seamless clip that is started again in the frame after its end goes on without a gap.
    /// </summary>
    public void Play()
    {
        if (Clip != null && IsActive)
            Begin(_main, Clip, 1);
    }

    public void Stop() => _main.Stop();

    public void Pause() => _main.Pause(true);

    public void Resume() => _main.Pause(false);

    /// <summary>Plays a clip over whatever this source plays already.</summary>
    public void PlayOneShot(AudioClip clip, float volume = 1)
    {
        if (IsActive)
            Begin(new Playback(this), clip, volume);
    }

    void ISoundPlayer.Play(object sound) => PlayOneShot((AudioClip)sound);

    /// <summary>Share of the volume that is left at a distance, for a source wholly in space.</summary>
    public float GetAttenuation(float distance) =>
        Rolloff switch
        {
            AudioRolloff.Linear when MaxDistance <= MinDistance => distance <= MinDistance ? 1 : 0,
            AudioRolloff.Linear => Math.Clamp((MaxDistance - distance) / (MaxDistance - MinDistance), 0, 1),
            AudioRolloff.Custom when RolloffCurve is { Keys.Count: > 0 } curve => curve.At(
                distance / Math.Max(MaxDistance, 1e-3f)
            ),
            AudioRolloff.Custom => 1,
            _ when MinDistance <= 0 => 0,
            _ => MinDistance / Math.Clamp(distance, MinDistance, Math.Max(MinDistance, MaxDistance)),
        };

    protected override void OnEnable()
    {
        if (PlayOnEnable)
            Play();
    }

    protected override void OnDisable() => Game.Current.Audio.StopAll(this);

    private static void Begin(Playback playback, AudioClip clip, float volume)
    {
        playback.Play(clip, volume);
        Game.Current.Audio.Add(playback);
    }
}

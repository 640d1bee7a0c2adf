namespace Engine;

/// <summary>One clip on its way through time: what a source plays, or one of its one-shots.</summary>
internal sealed class Playback(AudioSource source)
{
    public const int NoVoice = -1;

    private double _overrun;
    private bool _canRunOn;

    public AudioSource Source => source;
    public AudioClip? Clip { get; private set; }
    public float Volume { get; private set; } = 1;

    /// <summary>In samples; at an end it stays where that is.</summary>
    public double Position { get; private set; }
    public bool IsStarted { get; private set; }
    public bool IsPaused { get; private set; }
    public bool HasEnded { get; private set; }

    /// <summary>
    /// The position was set by a call, so time begins to count from now and a voice has to start anew.
    /// </summary>
    public bool HasJumped { get; set; }

    /// <summary>
    /// Seamless clips loop on the device even when played once: whether they go on is known only after their end.
    /// </summary>
    public bool NeedsLoopingVoice => Clip!.IsSeamless || source.Loop;

    // True while it is in the mixer's list.
    public bool IsListed;
    public int Voice = NoVoice;
    public bool IsVoiceLooping;
    public long Number;
    public float Rank;
    public VoiceSettings Settings;

    public void Play(AudioClip clip, float volume)
    {
        // A seamless clip that has just run over its end is still sounding: it goes on instead of starting anew.
        bool runsOn = _canRunOn && clip == Clip;
        Position = runsOn ? _overrun : 0;
        HasJumped |= !runsOn;
        Clip = clip;
        Volume = volume;
        IsStarted = true;
        IsPaused = false;
        HasEnded = false;
        _canRunOn = false;
    }

    public void Stop()
    {
        IsStarted = false;
        IsPaused = false;
        HasEnded = false;
        Position = 0;
    }

    public void Pause(bool paused)
    {
        if (!IsStarted || HasEnded || IsPaused == paused)
            return;

        IsPaused = paused;
        HasJumped |= !paused;
    }

    public void Seek(int sample)
    {
        Position = Math.Clamp(sample, 0, Clip?.Samples ?? 0);
        HasJumped = true;
        HasEnded = false;
        _canRunOn = false;
    }

    /// <summary>
    /// The frame after the end is over and nobody has started the clip again: it may leave the memory.
    /// </summary>
    public void Retire()
    {
        Clip = null;
        IsStarted = false;
        _canRunOn = false;
    }

    public void MoveBy(double samples) => MoveTo(Position + samples);

    public void MoveTo(double position)
    {
        int length = Clip!.Samples;
        if (position < 0)
        {
            Position = 0;
            HasEnded = !source.Loop;
            return;
        }
        if (position < length)
        {
            Position = position;
            return;
        }
        if (source.Loop)
        {
            Position = position % length;
            return;
        }
        Position = length;
        HasEnded = true;
        _canRunOn = Clip.IsSeamless;
        _overrun = (position - length) % length;
    }
}

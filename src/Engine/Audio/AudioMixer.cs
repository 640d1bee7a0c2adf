namespace Engine;

/// <summary>
/// All sounds of a game. Each keeps its time, heard or not; the most audible ones get the voices of the output.
/// Without an output nothing is heard, and everything else is the same.
/// </summary>
public sealed class AudioMixer
{
    // A sound that plays already is only pushed aside by one that is clearly more audible. Otherwise two equal ones
    // would take turns.
    private const float Incumbency = .1f;
    private const float RoomChangePerSecond = 2;

    private readonly List<Playback> _playing = [];
    private Playback?[] _voices = [];
    private IAudioOutput? _output;
    private AudioRoom _room;
    private bool _wasReady;
    private long _lastNumber;

    internal List<AudioListener> Listeners { get; } = [];

    /// <summary>Volume of everything, 0 to 1.</summary>
    public float Volume { get; set; } = 1;

    /// <summary>The echo of the listener's surroundings. A change of its mix takes a moment.</summary>
    public AudioRoom Room { get; set; }

    public AudioListener? Listener => Listeners.Count > 0 ? Listeners[^1] : null;

    public IAudioOutput? Output
    {
        get => _output;
        set
        {
            SilenceVoices();
            _output = value;
            _voices = new Playback?[value?.VoiceCount ?? 0];
            _wasReady = false;
        }
    }

    internal void Add(Playback playback)
    {
        playback.Number = ++_lastNumber;
        if (playback.IsListed)
            return;

        playback.IsListed = true;
        _playing.Add(playback);
    }

    internal void StopAll(AudioSource source)
    {
        foreach (var playback in _playing)
            if (playback.Source == source)
                playback.Stop();
    }

    /// <summary>Once a frame, after the scripts.</summary>
    internal void Update(float seconds)
    {
        CheckOutput();
        var ear = new AudioEar(Listener);
        int kept = 0;
        for (int i = 0; i < _playing.Count; i++)
        {
            var playback = _playing[i];
            if (Advance(playback, seconds))
            {
                Listen(playback, ear);
                _playing[kept++] = playback;
            }
        }
        _playing.RemoveRange(kept, _playing.Count - kept);
        if (_wasReady)
            PlayVoices(seconds);
        _output?.EndFrame(seconds);
    }

    private void CheckOutput()
    {
        bool isReady = _output is { IsReady: true };
        if (isReady == _wasReady)
            return;

        _wasReady = isReady;
        _room = new AudioRoom(-1);
        foreach (var playback in _playing)
            playback.Voice = Playback.NoVoice;
        Array.Clear(_voices);
    }

    /// <returns>False when the playback is over.</returns>
    private bool Advance(Playback playback, float seconds)
    {
        if (!playback.IsStarted || playback.HasEnded)
        {
            Release(playback);
            playback.Retire();
            playback.IsListed = false;
            return false;
        }
        if (playback.HasJumped)
        {
            Release(playback);
            playback.HasJumped = false;
        }
        else if (playback.Voice != Playback.NoVoice)
            Follow(playback, _output!.GetPosition(playback.Voice));
        else if (!playback.IsPaused)
            playback.MoveBy(seconds * playback.Clip!.Hz * (double)playback.Source.Pitch);
        return true;
    }

    private static void Follow(Playback playback, int heard)
    {
        // The device loops seamless clips by itself; a position far behind the last one means that it has done so.
        int length = playback.Clip!.Samples;
        bool hasWrapped = heard < playback.Position - length / 2;
        playback.MoveTo(hasWrapped ? heard + (double)length : Math.Max(heard, playback.Position));
    }

    private void Listen(Playback playback, in AudioEar ear)
    {
        var settings = ear.Hear(playback.Source, playback.Clip!, playback.Volume * Volume);
        playback.Settings = settings;
        playback.Rank = playback.Source.Priority - settings.Gain * settings.DirectGain;
        if (playback.Voice != Playback.NoVoice)
            playback.Rank -= Incumbency;
    }

    private void PlayVoices(float seconds)
    {
        if (_playing.Count > _voices.Length)
            FreeVoices();

        foreach (var playback in _playing)
            PlayVoice(playback);

        MoveRoom(seconds);
    }

    /// <summary>Sorts the sounds by importance. Those for which no voice is left lose theirs.</summary>
    private void FreeVoices()
    {
        _playing.Sort(static (a, b) => a.Rank != b.Rank ? a.Rank.CompareTo(b.Rank) : a.Number.CompareTo(b.Number));
        int left = _voices.Length;
        foreach (var playback in _playing)
            if (!playback.IsPaused && --left < 0)
                Release(playback);
    }

    private void PlayVoice(Playback playback)
    {
        bool isSounding = playback is { IsPaused: false, Settings.Pitch: > 0 };
        if (!isSounding || playback.IsVoiceLooping != playback.NeedsLoopingVoice)
            Release(playback);

        if (playback.Voice != Playback.NoVoice)
            _output!.Change(playback.Voice, playback.Settings);
        else if (isSounding && !playback.HasEnded)
            StartVoice(playback);
    }

    private void StartVoice(Playback playback)
    {
        int voice = Array.IndexOf(_voices, null);
        if (voice < 0)
            return;

        _voices[voice] = playback;
        playback.Voice = voice;
        playback.IsVoiceLooping = playback.NeedsLoopingVoice;
        _output!.Start(voice, playback.Clip!, (int)playback.Position, playback.IsVoiceLooping, playback.Settings);
    }

    private void Release(Playback playback)
    {
        if (playback.Voice == Playback.NoVoice)
            return;

        _output!.Stop(playback.Voice);
        _voices[playback.Voice] = null;
        playback.Voice = Playback.NoVoice;
    }

    private void SilenceVoices()
    {
        foreach (var playback in _playing)
            Release(playback);
    }

    private void MoveRoom(float seconds)
    {
        float step = RoomChangePerSecond * seconds;
        float mix = _room.Mix < 0 ? Room.Mix : _room.Mix + Math.Clamp(Room.Mix - _room.Mix, -step, step);

        // The last echo of a room that is being left keeps its character until it has faded.
        var next = Room.Mix > 0 || _room.Mix < 0 ? Room with { Mix = mix } : _room with { Mix = mix };
        if (next == _room)
            return;

        _room = next;
        _output!.SetRoom(_room);
    }
}

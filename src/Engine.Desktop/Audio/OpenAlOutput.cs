/*
 * Carries out a game's sound orders on an AudioDevice, which is a sound card or a recorder. A
 * voice is an index into the arrays of sources, clips and streams; short clips share the buffers
 * of ClipBuffers, while a long one gets its own ClipStream. Start and Change hold their changes
 * back, and EndFrame refills the streams, releases the changes and notices a lost card. Calls
 * belong on the thread that opened the device, because the context is set for that thread.
 */
namespace Engine.Desktop;

/// <summary>Plays a game's sounds through OpenAL.</summary>
public sealed unsafe class OpenAlOutput : IAudioOutput, IDisposable
{
    private const float SecondsBetweenSearches = 2;

    private readonly AudioDevice _device;
    private readonly uint[] _sources = new uint[64];
    /// <summary>
    /// Null marks a free voice, by which Stop knows that there is nothing to give back.
    /// </summary>
    private readonly AudioClip?[] _clips = new AudioClip?[64];
    private readonly ClipStream?[] _streams = new ClipStream?[64];
    private readonly ClipBuffers _buffers = new();
    private readonly RoomEffect _room;
    /// <summary>
    /// Two filters serve all voices, because a source copies a filter's values at the moment it is
    /// set.
    /// </summary>
    private readonly uint _directFilter;
    private readonly uint _echoFilter;
    private bool _isDeferring;
    private bool _wasReady = true;

    private OpenAlOutput(AudioDevice device)
    {
        _device = device;
        // Turns off OpenAL's own fading with distance, so loudness comes from the gains in
        // VoiceSettings.
        OpenAl.SetDistanceModel(0);
        OpenAl.Disable(OpenAl.StopSourcesOnDisconnect);
        fixed (uint* first = _sources)
            OpenAl.CreateSources(_sources.Length, first);
        _directFilter = CreateLowPass();
        _echoFilter = CreateLowPass();
        _room = new RoomEffect();
    }

    public int VoiceCount => _sources.Length;
    public bool IsReady => _device.IsConnected;

    /// <summary>
    /// Gives the game the system's sound card. It is silent while the game is paused, and closed when it ends. If there
    /// is none, the game plays on in silence until one is plugged in.
    /// </summary>
    public static void Attach(Game game)
    {
        if (TryAttach(game))
            return;

        game.Log.Message("There is no sound card: the game is silent.");
        var untilSearch = SecondsBetweenSearches;
        game.FrameStarted += Search;

        void Search()
        {
            untilSearch -= game.Clock.RealDelta;
            if (untilSearch > 0)
                return;
            untilSearch = SecondsBetweenSearches;
            // This is also true when sound failed with an exception, so the search ends then too.
            if (TryAttach(game))
                game.FrameStarted -= Search;
        }
    }

    /// <summary>
    /// Makes an output without a sound card. It passes on what would be heard: left and right in turn, 48000 of each a
    /// second.
    /// </summary>
    public static OpenAlOutput Record(Action<ReadOnlySpan<float>> heard) => new(new SoundRecorder(heard));

    public void Start(int voice, AudioClip clip, int sample, bool loop, in VoiceSettings settings)
    {
        // Frees the old clip first; otherwise its count of voices in ClipBuffers would stay too
        // high and its buffer could not give way.
        Stop(voice);
        Defer();
        uint source = _sources[voice];
        _clips[voice] = clip;
        // OpenAL would repeat only the queued pieces of a long clip, so ClipStream does the
        // looping for those.
        OpenAl.SetSource(source, OpenAl.Looping, loop && !clip.IsLong ? 1 : 0);
        if (clip.IsLong)
            _streams[voice] = new ClipStream(source, clip, sample, loop);
        else
            Load(source, clip, sample);
        OpenAl.SetSource(source, OpenAl.SourceRelative, 1);
        // Stereo goes straight to the speakers instead of being placed in space.
        OpenAl.SetSource(source, OpenAl.DirectChannels, clip.Channels == 2 ? 1 : 0);
        Change(voice, settings);
        OpenAl.PlaySource(source);
    }

    public void Change(int voice, in VoiceSettings settings)
    {
        Defer();
        uint source = _sources[voice];
        OpenAl.SetSource(source, OpenAl.Gain, settings.Gain);
        // Keeps the pitch in a range that OpenAL can play: 0 becomes .01 and 20 becomes 8.
        OpenAl.SetSource(source, OpenAl.Pitch, Math.Clamp(settings.Pitch, .01f, 8));
        // Each filter must be changed before it is set on the source, since later changes do not
        // reach the source's copy.
        OpenAl.SetFilter(_directFilter, OpenAl.LowPassGain, settings.DirectGain);
        OpenAl.SetSource(source, OpenAl.DirectFilter, (int)_directFilter);
        OpenAl.SetFilter(_echoFilter, OpenAl.LowPassGain, settings.EchoGain);
        // Slot 0 cuts the voice off from the room effect.
        int slot = settings.EchoGain > 0 ? _room.Slot : 0;
        OpenAl.SetSource(source, OpenAl.AuxiliarySendFilter, slot, 0, (int)_echoFilter);

        var direction = settings.Direction;
        // OpenAL looks along negative Z, so the sign is turned.
        OpenAl.SetSource(source, OpenAl.Position, direction.X, direction.Y, -direction.Z);
        // At distance 1 a ball of this radius fills the angle Spread: a third of pi, or 60
        // degrees, gives 0.5.
        OpenAl.SetSource(source, OpenAl.SourceRadius, MathF.Sin(settings.Spread / 2));
    }

    public void Stop(int voice)
    {
        if (_clips[voice] is not { } clip)
            return;

        OpenAl.StopSource(_sources[voice]);
        // Makes the source let go of its buffers. This must come before they are deleted below.
        OpenAl.SetSource(_sources[voice], OpenAl.Buffer, 0);
        _clips[voice] = null;
        if (_streams[voice] is { } stream)
            stream.Dispose();
        else
            _buffers.GiveBack(clip);
        _streams[voice] = null;
    }

    public int GetPosition(int voice)
    {
        if (_streams[voice] is { } stream)
            return stream.Position;

        int state;
        OpenAl.GetSource(_sources[voice], OpenAl.SourceState, &state);
        // A stopped source gives its offset as 0, so the end is reported as the clip's length, as
        // ClipStream.Position does.
        if (state == OpenAl.Stopped)
            return _clips[voice]!.Samples;

        int sample;
        OpenAl.GetSource(_sources[voice], OpenAl.SampleOffset, &sample);
        return sample;
    }

    public void SetRoom(in AudioRoom room) => _room.Set(room);

    public void EndFrame(float seconds)
    {
        // Streams go first, so that a restart after a gap belongs to this frame. The device
        // advances only after the held-back changes are released.
        foreach (var stream in _streams)
            stream?.Advance();
        if (_isDeferring)
            OpenAl.ProcessUpdates();
        _isDeferring = false;
        _device.Advance(seconds);
        // Runs once when the connection is lost, not in each frame without it.
        if (_wasReady && !IsReady)
            StopAll();
        _wasReady = IsReady;
    }

    public void Dispose() => _device.Dispose();

    /// <returns>False if there is no card, but one may come.</returns>
    private static bool TryAttach(Game game)
    {
        try
        {
            if (SoundCard.TryOpen() is not { } card)
                return false;

            var output = new OpenAlOutput(card);
            game.Audio.Output = output;
            game.Paused += card.Pause;
            game.Ended += output.Dispose;
        }
        catch (Exception error) when (error is DllNotFoundException or EntryPointNotFoundException or AudioException)
        {
            game.Log.Warning($"Sound cannot be used: {error.Message}");
        }
        // After an exception too, so that Attach does not search again.
        return true;
    }

    private static uint CreateLowPass()
    {
        uint filter;
        OpenAl.CreateFilters(1, &filter);
        OpenAl.SetFilter(filter, OpenAl.KindOfObject, OpenAl.LowPass);
        return filter;
    }

    private void Load(uint source, AudioClip clip, int sample)
    {
        OpenAl.SetSource(source, OpenAl.Buffer, (int)_buffers.Take(clip));
        if (sample > 0)
            OpenAl.SetSource(source, OpenAl.SampleOffset, sample);
    }

    private void Defer()
    {
        if (!_isDeferring)
            OpenAl.DeferUpdates();
        _isDeferring = true;
    }

    private void StopAll()
    {
        for (int voice = 0; voice < _sources.Length; voice++)
            Stop(voice);
    }
}

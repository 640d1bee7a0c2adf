/*
 * Imitates an audio device by calculation alone, so that tests can check what was played and when.
 * Start puts a voice into a slot and a Sound into the lasting list; both share that Sound, so what
 * Change and Stop write also shows in the list. Time and positions move on only in EndFrame.
 */
namespace Engine.Tests;

/// <summary>A sound device for tests. It keeps time like a real one and remembers what it was told to play.</summary>
public sealed class SoundLog(int voices = 64) : IAudioOutput
{
    public sealed record Sound(string Clip, double StartedAt, int FromSample)
    {
        public VoiceSettings Settings { get; set; }
        /// <summary>
        /// Only Stop fills this in. It stays null for a sound that merely reaches its end or is
        /// dropped because the device isn't ready.
        /// </summary>
        public double? StoppedAt { get; set; }
    }

    private sealed record Voice(Sound Sound, AudioClip Clip, bool Loop)
    {
        public double Position;
    }

    private readonly Voice?[] _voices = new Voice?[voices];
    private double _now;

    public List<Sound> Sounds { get; } = [];
    public IEnumerable<string> Playing => _voices.OfType<Voice>().Select(voice => voice.Clip.Name);
    public AudioRoom Room { get; private set; }
    public int VoiceCount => voices;
    public bool IsReady { get; set; } = true;

    public void Start(int voice, AudioClip clip, int sample, bool loop, in VoiceSettings settings)
    {
        var sound = new Sound(clip.Name, _now, sample) { Settings = settings };
        Sounds.Add(sound);
        _voices[voice] = new Voice(sound, clip, loop) { Position = sample };
    }

    public void Change(int voice, in VoiceSettings settings) => _voices[voice]!.Sound.Settings = settings;

    public void Stop(int voice)
    {
        _voices[voice]!.Sound.StoppedAt = _now;
        _voices[voice] = null;
    }

    public int GetPosition(int voice) => (int)_voices[voice]!.Position;

    public void SetRoom(in AudioRoom room) => Room = room;

    public void EndFrame(float seconds)
    {
        _now += seconds;
        if (!IsReady)
            Array.Clear(_voices);
        foreach (var voice in _voices)
            if (voice != null)
                Advance(voice, seconds);
    }

    private static void Advance(Voice voice, float seconds)
    {
        // Positions count samples: half a second at 48000 Hz and pitch 2 adds 48000.
        voice.Position += seconds * (double)voice.Clip.Hz * voice.Sound.Settings.Pitch;
        int length = voice.Clip.Samples;
        // With 100 samples, a looped clip at 130 goes back to 30, while an unlooped one stays at
        // 100 and keeps its slot.
        voice.Position = voice.Loop ? voice.Position % length : Math.Min(voice.Position, length);
    }
}

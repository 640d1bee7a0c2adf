using Engine.Desktop;

namespace Bench.Listening;

/// <summary>
/// Remembers all calls to a sound output, so that they can be played again with only some of the sounds.
/// </summary>
internal sealed class Score : IAudioOutput, IDisposable
{
    private readonly OpenAlOutput _heard = OpenAlOutput.Record(static _ => { });
    private readonly List<(string? Clip, Action<IAudioOutput> Call)> _calls = [];
    private readonly List<(double Time, string Clip)> _begun = [];
    private readonly string?[] _clips;

    public Score() => _clips = new string?[VoiceCount];

    public int VoiceCount => _heard.VoiceCount;
    public bool IsReady => true;

    /// <summary>The time since the beginning.</summary>
    public double Seconds { get; private set; }

    public void Start(int voice, AudioClip clip, int sample, bool loop, in VoiceSettings settings)
    {
        var copy = settings;
        _clips[voice] = clip.Name;
        _begun.Add((Seconds, clip.Name));
        Note(voice, output => output.Start(voice, clip, sample, loop, copy));
    }

    public void Change(int voice, in VoiceSettings settings)
    {
        var copy = settings;
        Note(voice, output => output.Change(voice, copy));
    }

    public void Stop(int voice) => Note(voice, output => output.Stop(voice));

    public int GetPosition(int voice) => _heard.GetPosition(voice);

    public void SetRoom(in AudioRoom room)
    {
        var copy = room;
        Note(null, output => output.SetRoom(copy));
    }

    public void EndFrame(float seconds)
    {
        Seconds += seconds;
        Note(null, output => output.EndFrame(seconds));
    }

    /// <summary>Plays all sounds again whose clips have a wanted name.</summary>
    public Track Play(Func<string, bool> isWanted)
    {
        var samples = new List<float>();
        using var output = OpenAlOutput.Record(heard => samples.AddRange(heard));
        foreach (var (clip, call) in _calls)
            if (clip == null || isWanted(clip))
                call(output);
        return new Track([.. samples]);
    }

    /// <summary>The clips that began less than .4 seconds before or after a moment.</summary>
    public IEnumerable<string> FindBegun(double moment) =>
        _begun.Where(one => one.Time > moment - .4 && one.Time < moment + .4).Select(static one => one.Clip).Distinct();

    public void Dispose() => _heard.Dispose();

    private void Note(int voice, Action<IAudioOutput> call) => Note(_clips[voice], call);

    private void Note(string? clip, Action<IAudioOutput> call)
    {
        _calls.Add((clip, call));
        call(_heard);
    }
}

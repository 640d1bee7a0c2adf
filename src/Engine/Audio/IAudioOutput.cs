namespace Engine;

/// <summary>
/// A device with a fixed number of voices. The mixer decides what they play; all calls come from the main thread.
/// </summary>
public interface IAudioOutput
{
    int VoiceCount { get; }

    /// <summary>False while the device is gone. It comes back with all voices silent.</summary>
    bool IsReady { get; }

    /// <summary>Starts a clip on a voice at a sample; whatever played there ends.</summary>
    void Start(int voice, AudioClip clip, int sample, bool loop, in VoiceSettings settings);

    void Change(int voice, in VoiceSettings settings);

    void Stop(int voice);

    /// <summary>The sample that is heard now; the clip's length when it has ended.</summary>
    int GetPosition(int voice);

    void SetRoom(in AudioRoom room);

    /// <summary>All calls of this frame are made: they take effect together.</summary>
    void EndFrame(float seconds);
}

using Oskel;

namespace Torvik.Commentary;

/// <summary>
/// Says all remarks, one at a time and never while somebody else speaks; the others wait. A more important remark may
/// interrupt one that has only just begun.
/// </summary>
public sealed class VoicePlayer : Component
{
    private const float SecondsOfFade = .1f;
    private const float SecondsUntilOverride = .11f;

    private readonly IDataProperty<bool> _isOn = Switch;
    private readonly Queue<SourceAssetPair> _playQueue = new(8);
    private ISoundStreamer? _currentlyPlayingVoice;
    private bool _isSpeaking;
    private bool _canOverride;

    /// <summary>The player's saved setting. It also counts for all others who speak aloud.</summary>
    internal static IDataProperty<bool> Switch => DataSaveManager.Instance.GetProperty("VoiceIsOn", true);

    /// <summary>Seconds after its start in which a remark can still be interrupted.</summary>
    public float OverrideThresholdSeconds { get; set; } = .2f;

    /// <summary>True if remarks are on. A remark that was already asked for is still said.</summary>
    public bool IsOn
    {
        get => _isOn.Value;
        set => _isOn.Value = value;
    }

    public void PlayVoice(ISoundSource source, ISoundAsset asset)
    {
        if (!IsOn)
            return;

        var voice = new SourceAssetPair(source, asset);
        if (!_isSpeaking)
            Speak(voice).Forget();
        else if (_canOverride && source.DefaultSettings.HasBiggerPriorityThan(_currentlyPlayingVoice!.Settings))
            Override(voice);
        else
            _playQueue.Enqueue(voice);
    }

    private async Job Speak(SourceAssetPair voice, float delay = 0)
    {
        _isSpeaking = true;
        ISoundStreamer? played = null;
        try
        {
            await Frames.Until(static () => !Mouth.IsAnyHeard, Destroyed);
            played = await voice.SoundSource.PlayDelayedAsync(voice.Asset, delay);
        }
        finally
        {
            // A remark that never began has no end for which the next one could wait.
            if (played.IsNullOrDisabled())
                CheckQueue();
            else
                RememberPlayedStreamer(played);
        }
    }

    /// <summary>Interrupts the present remark. Further ones wait for the end of the new one.</summary>
    private void Override(SourceAssetPair voice)
    {
        _canOverride = false;
        _currentlyPlayingVoice!.OnStopped -= CheckQueue;
        _currentlyPlayingVoice.FadeOut(
            SecondsOfFade,
            faded =>
            {
                faded.TryStop();
                Speak(voice, SecondsUntilOverride).Forget();
            }
        );
    }

    private void RememberPlayedStreamer(ISoundStreamer played)
    {
        if (_currentlyPlayingVoice is { } former)
            former.OnStopped -= CheckQueue;
        _currentlyPlayingVoice = played;
        played.OnStopped += CheckQueue;
        _isSpeaking = true;
        _canOverride = true;
        Later(OverrideThresholdSeconds, () => _canOverride = false);
    }

    private void CheckQueue()
    {
        if (!_playQueue.TryDequeue(out var next))
        {
            _isSpeaking = false;
            return;
        }

        // If a waiting remark is less important than the one behind it, it has come too late, and is dropped.
        while (_playQueue.TryPeek(out var other) && other.IsMoreImportantThan(next))
            next = _playQueue.Dequeue();
        Speak(next).Forget();
    }

    private sealed record SourceAssetPair(ISoundSource SoundSource, ISoundAsset Asset)
    {
        public bool IsMoreImportantThan(SourceAssetPair other) =>
            SoundSource.DefaultSettings.HasBiggerPriorityThan(other.SoundSource.DefaultSettings);
    }
}

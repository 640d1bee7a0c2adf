namespace Oskel;

/// <summary>The handle of one play. After the play has stopped, its operations do nothing.</summary>
public interface ISoundStreamer
{
    /// <summary>False for good once the play has stopped.</summary>
    bool CanEditSound { get; }
    ISoundAsset PlayedAsset { get; }
    ISoundSource Owner { get; }

    /// <summary>Of this play alone; changes are heard at once. Ask anew each time: when the play is over they are another's.</summary>
    ISoundSettings Settings { get; }
    bool IsPlaying { get; }
    bool IsStopped { get; }

    /// <summary>In samples of the clip.</summary>
    int Position { get; set; }

    /// <summary>Where the sound comes from.</summary>
    Transform Transform { get; }

    /// <summary>Raised once, after the source has been told.</summary>
    event Action? OnStopped;

    void Pause();

    void Resume();

    void Stop();

    /// <summary>Ends the present clip: a looping play goes on with the next one, any other stops.</summary>
    void Restart();
}

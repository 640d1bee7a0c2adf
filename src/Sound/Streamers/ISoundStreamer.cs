namespace Oskel;

/// <summary>The handle of one play. After the play has stopped, its operations do nothing.</summary>
public interface ISoundStreamer
{
    /// <summary>True until the play has stopped.</summary>
    bool CanEditSound { get; }
    ISoundAsset PlayedAsset { get; }
    ISoundSource Owner { get; }

    /// <summary>
    /// The settings of this play alone. Changes are heard at once. Ask for them anew each time: when the play is over
    /// they belong to another one.
    /// </summary>
    ISoundSettings Settings { get; }
    bool IsPlaying { get; }
    bool IsStopped { get; }

    /// <summary>The position in samples of the clip.</summary>
    int Position { get; set; }

    /// <summary>The place from which the sound comes.</summary>
    Transform Transform { get; }

    /// <summary>Raised once when the play has stopped, after the source has been told.</summary>
    event Action? OnStopped;

    void Pause();

    void Resume();

    void Stop();

    /// <summary>Ends the present clip: a looping play goes on with the next one, any other stops.</summary>
    void Restart();
}

namespace Oskel;

/// <summary>Passes everything on to the controller that carries the play, for as long as it carries it.</summary>
internal sealed class OskelSoundStreamer(
    IAudioSourceController controller,
    ISoundSource owner,
    ISoundSettings settings,
    ISoundAsset playedAsset
) : IInternalSoundStreamer
{
    /// <summary>
    /// Settings for a play that is over, because the controller's own settings already belong to the next play.
    /// </summary>
    private OskelSoundSettings? _unheard;

    public event Action? OnStopped
    {
        add
        {
            if (CanEditSound)
                controller.OnStopped += value;
        }
        remove
        {
            if (CanEditSound)
                controller.OnStopped -= value;
        }
    }

    public bool CanEditSound { get; private set; } = true;
    public ISoundAsset PlayedAsset => playedAsset;
    public ISoundSource Owner => owner;
    public ISoundSettings Settings => CanEditSound ? settings : _unheard ??= new OskelSoundSettings();
    public bool IsPlaying => CanEditSound && controller.CurrentState == AudioState.Playing;
    public bool IsStopped => !CanEditSound || controller.CurrentState == AudioState.Finished;

    public int Position
    {
        get => CanEditSound ? controller.AudioSource.Position : 0;
        set
        {
            if (CanEditSound)
                controller.AudioSource.Position = value;
        }
    }

    public Transform Transform => controller.Transform;

    public void Pause()
    {
        if (CanEditSound)
            controller.Pause();
    }

    public void Resume()
    {
        if (CanEditSound)
            controller.Resume();
    }

    public void Stop()
    {
        if (CanEditSound)
            controller.Stop();
    }

    public void Restart()
    {
        if (CanEditSound)
            controller.Restart();
    }

    public void DisableEditing() => CanEditSound = false;
}

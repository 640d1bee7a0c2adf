namespace Engine;

/// <summary>
/// Sources that are turned down or muted together, such as music or voices. Its parent's volume applies too.
/// </summary>
public sealed class AudioGroup : ConfigAsset
{
    public float Volume = 1;
    public bool Mute;
    public AudioGroup? Parent;

    public float Gain => Mute ? 0 : Volume * (Parent?.Gain ?? 1);
}

using Velmora;

namespace Oskel;

/// <summary>The player's switch for all sound, and the silence while an advertisement or a popup is shown.</summary>
public sealed class SoundsController
{
    private static readonly PerGame<SoundsController?> Current = new();

    private readonly IDataProperty<bool> _isAudioOn = DataSaveManager.Instance.GetProperty(
        "SoundsControllerIsAudioOn",
        true
    );

    private SoundsController() => Muted = !IsAudioOn;

    /// <summary>The only instance. It applies the saved switch when it is first used.</summary>
    public static SoundsController Instance => Current.Value ??= new SoundsController();

    public static bool InstanceExist => Current.Value != null;

    public bool IsAudioOn
    {
        get => _isAudioOn.Value;
        set
        {
            _isAudioOn.Value = value;
            Muted = !value;
        }
    }

    /// <summary>
    /// True for silence. Requests aren't counted: the last one holds. Sound that is switched off stays silent.
    /// </summary>
    public bool Muted
    {
        get => Game.Current.Audio.Volume == 0;
        set => Game.Current.Audio.Volume = value || !IsAudioOn ? 0 : 1;
    }
}

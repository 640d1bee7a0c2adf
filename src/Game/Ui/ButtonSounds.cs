namespace Torvik.Ui;

/// <summary>Lets every button of the game be heard.</summary>
public sealed class ButtonSounds : Component
{
    public required Oskel.OskelSoundSourceCompatibilityWrapper Click { get; init; }

    protected override void OnEnable() => Canvases.Current.ButtonClicked += Play;

    protected override void OnDisable() => Canvases.Current.ButtonClicked -= Play;

    private void Play(Button button) => Click.PlaySound();
}

/*
 * Answers clicks and refusals, which the current canvases report, with a sound each, but only
 * while this component is enabled.
 */
using Oskel;

namespace Torvik.Ui;

/// <summary>Lets every button of the game be heard, and one that does not react now shake its head.</summary>
public sealed class ButtonSounds : Component
{
    private const float ShakeSeconds = 0.3f;

    private static readonly Vector3 ShakeWay = new(7, 0, 0);

    public required OskelSoundSourceCompatibilityWrapper Click { get; init; }
    public required OskelSoundSourceCompatibilityWrapper Refusal { get; init; }

    protected override void OnEnable()
    {
        Canvases.Current.ButtonClicked += Play;
        Canvases.Current.ButtonRefused += Refuse;
    }

    protected override void OnDisable()
    {
        Canvases.Current.ButtonClicked -= Play;
        Canvases.Current.ButtonRefused -= Refuse;
    }

    private void Play(Button button) => Click.PlaySound();

    private void Refuse(Button button)
    {
        Refusal.PlaySound();
        // Brings a shake still running to its end first; otherwise quick refusals would start from
        // a shifted place and the button could stay there.
        Tween.KillAll(button.Transform, complete: true);
        // Independent of the time scale, so it also moves while the game stands still.
        button.Transform.ShakePosition(ShakeSeconds, ShakeWay, randomness: 0).SetUpdate(isIndependentUpdate: true);
    }
}

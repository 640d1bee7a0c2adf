using Oskel;

namespace Torvik.Ui;

/// <summary>Plays the sounds of all controls, and lets a control that can't be used now shake.</summary>
public sealed class ControlSounds : Component
{
    private const float ShakeSeconds = 0.3f;

    private static readonly Vector3 ShakeWay = new(7, 0, 0);

    public required OskelSoundSourceCompatibilityWrapper Click { get; init; }
    public required OskelSoundSourceCompatibilityWrapper Refusal { get; init; }

    protected override void OnEnable()
    {
        Canvases.Current.ControlUsed += Play;
        Canvases.Current.ControlRefused += Refuse;
    }

    protected override void OnDisable()
    {
        Canvases.Current.ControlUsed -= Play;
        Canvases.Current.ControlRefused -= Refuse;
    }

    private void Play(Control control) => Click.PlaySound();

    private void Refuse(Control control)
    {
        // A tap on the ground behind a window means nothing, so it isn't refused.
        if (control.IsGround)
            return;
        Refusal.PlaySound();
        Tween.KillAll(control.Transform, complete: true);
        control.Transform.ShakePosition(ShakeSeconds, ShakeWay, randomness: 0).SetUpdate(isIndependentUpdate: true);
    }
}

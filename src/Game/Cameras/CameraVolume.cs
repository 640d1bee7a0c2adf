namespace Torvik.Cameras;

/// <summary>Lets the world step back behind something that is shown before it.</summary>
public sealed class CameraVolume : MonoSingleton<CameraVolume>
{
    private const float FadeSeconds = .3f;

    private LookChange? _change;

    public void BlurOn() =>
        _change ??= Looks.Change(
            static look =>
                look with
                {
                    Blur = 1,
                    Exposure = look.Exposure * .7f,
                    Saturation = look.Saturation * .8f,
                    Vignette = MathF.Max(look.Vignette, .9f),
                },
            FadeSeconds
        );

    public void BlurOff()
    {
        _change?.Undo(FadeSeconds);
        _change = null;
    }

    protected override void OnDisable() => BlurOff();
}

namespace Torvik.Cameras;

/// <summary>Lets the world step back behind something that is shown before it.</summary>
public sealed class CameraVolume : MonoSingleton<CameraVolume>
{
    private const float FadeSeconds = .3f;

    private LookChange? _change;

    public void BlurOn() => _change ??= Looks.Change(static look => look with { Blur = 1 }, FadeSeconds);

    public void BlurOff()
    {
        _change?.Undo(FadeSeconds);
        _change = null;
    }

    protected override void OnDisable() => BlurOff();
}

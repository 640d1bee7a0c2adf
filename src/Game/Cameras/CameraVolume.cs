namespace Torvik.Cameras;

/// <summary>Blurs the world while something is shown in front of it.</summary>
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

    /// <summary>Starts with the new scene's camera: windows outlive a scene, and its cameras don't.</summary>
    protected override void OnEnable()
    {
        if (BlursWorld.IsAnyShown)
            BlurOn();
    }

    protected override void OnDisable() => BlurOff();
}

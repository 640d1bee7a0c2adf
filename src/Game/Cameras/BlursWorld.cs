namespace Torvik.Cameras;

/// <summary>Blurs the world as long as something with this component is shown in front of it.</summary>
public sealed class BlursWorld : Component
{
    private static readonly PerGame<HashSet<BlursWorld>> Shown = new(static () => []);

    internal static bool IsAnyShown => Shown.Value.Count > 0;

    protected override void OnEnable()
    {
        Shown.Value.Add(this);
        CameraVolume.Instance?.BlurOn();
    }

    protected override void OnDisable()
    {
        Shown.Value.Remove(this);
        if (!IsAnyShown)
            CameraVolume.Instance?.BlurOff();
    }
}

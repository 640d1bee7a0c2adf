namespace Torvik.Cameras;

/// <summary>Puts the world out of focus for as long as this, or another one, is shown before it.</summary>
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

namespace Torvik.Cameras;

/// <summary>Lets the virtual camera beside it widen and narrow its view once.</summary>
public sealed class CameraFovAnim : Component
{
    /// <summary>The angle in degrees, by the part of the time, 0 to 1.</summary>
    public required Curve FovCurve { get; set; }

    public float AnimationDuration { get; set; } = 1;

    public void StartFovAnimation() => Run(Play(Need<VirtualCamera>()));

    private IEnumerator<Wait> Play(VirtualCamera camera)
    {
        for (var elapsed = 0f; elapsed < AnimationDuration; elapsed += Time.Delta)
        {
            camera.Fov = FovCurve.At(elapsed / AnimationDuration);
            yield return Wait.Frame;
        }
        camera.Fov = FovCurve.At(1);
    }
}

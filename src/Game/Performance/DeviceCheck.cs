namespace Torvik.Performance;

/// <summary>
/// Has a new machine measured and the frame rate watched. It belongs into the scene that the game is played in: another
/// one would tell little.
/// </summary>
public sealed class DeviceCheck : Component
{
    protected override void OnStart() => PerformanceController.Instance.StartBenchmark();
}

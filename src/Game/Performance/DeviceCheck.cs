namespace Torvik.Performance;

/// <summary>
/// Has a new machine measured and the frame rate watched. It belongs in the scene in which the game is played: another
/// one would tell little.
/// </summary>
public sealed class DeviceCheck : Component
{
    protected override void OnStart() => PerformanceController.Instance.StartBenchmark();
}

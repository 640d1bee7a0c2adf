using Torvik.Enemies;

namespace Torvik.Multiplayer;

/// <summary>
/// Lets its enemy see with a detector of the map instead of its own eyes: it notices everybody who is there, wherever
/// it stands itself. Without such a detector it keeps its eyes.
/// </summary>
public sealed class NetworkEnemyDetectorOverride : Component
{
    /// <summary>The name of the detector: see <see cref="CustomDetectorsHolder"/>.</summary>
    public required string DetectorId { get; init; }

    protected override void OnCreate()
    {
        if (CustomDetectorsHolder.Instance?.GetDetector(DetectorId) is not { } shared)
            return;
        var enemy = Need<Enemy>();
        enemy.Detector.GameObject.Destroy();
        enemy.Detector = shared;
    }
}

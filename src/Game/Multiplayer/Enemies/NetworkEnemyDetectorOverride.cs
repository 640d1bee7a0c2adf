using Torvik.Enemies;

namespace Torvik.Multiplayer;

/// <summary>
/// Lets its enemy see with a detector of the place instead of its own eyes: whoever is there is noticed, wherever the enemy
/// stands. Without such a detector it keeps its eyes.
/// </summary>
public sealed class NetworkEnemyDetectorOverride : Component
{
    /// <summary>See <see cref="CustomDetectorsHolder"/>.</summary>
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

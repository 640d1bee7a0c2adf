using Torvik.Combat;

namespace Torvik.Multiplayer;

/// <summary>
/// Tells all bots on the map who guards the best rocks: they don't count on these rocks before the guard has fallen.
/// </summary>
public sealed class RegisterToThirdRocksDetector : Component
{
    protected override void OnEnable() => CoopMapEnemiesStatus.Instance?.SetThirdStageMiniboss(Need<IHealth>());
}

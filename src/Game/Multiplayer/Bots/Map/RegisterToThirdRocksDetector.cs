using Torvik.Combat;

namespace Torvik.Multiplayer;

/// <summary>Lets everybody on the map know who guards the best rocks: nobody counts on them before it has fallen.</summary>
public sealed class RegisterToThirdRocksDetector : Component
{
    protected override void OnEnable() => CoopMapEnemiesStatus.Instance?.SetThirdStageMiniboss(Need<IHealth>());
}

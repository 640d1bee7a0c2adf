using Torvik.Combat;

namespace Torvik.Multiplayer;

/// <summary>Lets everybody on the map know who guards the second rocks: nobody counts on them before it has fallen.</summary>
public sealed class RegisterToSecondRocksDetector : Component
{
    protected override void OnEnable() => CoopMapEnemiesStatus.Instance?.SetSecondStageMiniboss(Need<IHealth>());
}

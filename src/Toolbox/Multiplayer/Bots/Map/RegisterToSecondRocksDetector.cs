using Torvik.Combat;

namespace Torvik.Multiplayer;

/// <summary>
/// Registers its object as the guard of the second rocks. Bots count on those rocks only after the guard has fallen.
/// </summary>
public sealed class RegisterToSecondRocksDetector : Component
{
    protected override void OnEnable() => CoopMapEnemiesStatus.Instance?.SetSecondStageMiniboss(Need<IHealth>());
}

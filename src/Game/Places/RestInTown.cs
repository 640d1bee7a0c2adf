using Torvik.Hero;

namespace Torvik.Places;

/// <summary>
/// Heals the player as soon as he comes into the open air of the town, and again when better clothes give him more
/// health there. It belongs on the player's object.
/// </summary>
public sealed class RestInTown : Component
{
    private PlayerFacade _player = null!;

    protected override void OnCreate() => _player = Need<PlayerFacade>();

    protected override void OnEnable() => TownTrigger.OnEnterTown += Rest;

    protected override void OnDisable() => TownTrigger.OnEnterTown -= Rest;

    protected override void OnStart() => _player.Health.MaxValueChanged += RestWhileThere;

    protected override void OnDestroy() => _player.Health.MaxValueChanged -= RestWhileThere;

    private void RestWhileThere()
    {
        if (IsActive && _player.IsInTown)
            Rest();
    }

    private void Rest()
    {
        if (_player.Health is { IsDead: false } health && health.CurrentValue < health.MaxValue)
            health.HealFully();
    }
}

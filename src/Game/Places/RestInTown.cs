using Torvik.Hero;

namespace Torvik.Places;

/// <summary>Lets the player be well again as soon as it breathes the air of the town. It belongs on the player's object.</summary>
public sealed class RestInTown : Component
{
    private PlayerFacade _player = null!;

    protected override void OnCreate()
    {
        base.OnCreate();
        _player = Need<PlayerFacade>();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        TownTrigger.OnEnterTown += Rest;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        TownTrigger.OnEnterTown -= Rest;
    }

    private void Rest()
    {
        if (_player.Health is { IsDead: false } health && health.CurrentValue < health.MaxValue)
            health.HealFully();
    }
}

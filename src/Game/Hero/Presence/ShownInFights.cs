namespace Torvik.Hero.Presence;

/// <summary>Shows something on the player only while he is in a fight.</summary>
public sealed class ShownInFights : Component
{
    private PlayerFacade _player = null!;

    public required GameObject Ring { get; init; }

    protected override void OnCreate() => _player = GetInParents<PlayerFacade>(inactive: true)!;

    protected override void OnEnable() => _player.IsInCombatZoneChanged += Refresh;

    protected override void OnDisable() => _player.IsInCombatZoneChanged -= Refresh;

    private void Refresh() => Ring.Active = _player.IsInCombatZone;
}

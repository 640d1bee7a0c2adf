using Torvik.Combat;

namespace Torvik.Hero.Presence;

/// <summary>Lets the health bar beat only for this game's own player, however little health others have left.</summary>
public sealed class PlayerPulsateHealthBarController : Component
{
    private IHealthPresenter _presenter = null!;

    protected override void OnCreate() => _presenter = Need<IHealthPresenter>();

    protected override void OnEnable() => _presenter.BarGot += Toggle;

    protected override void OnDisable() => _presenter.BarGot -= Toggle;

    protected override void OnStart() => PlayerFacade.OnInitialized(Toggle);

    protected override void OnDestroy() => PlayerFacade.Forget(Toggle);

    private void Toggle()
    {
        if (_presenter.GetBar() is { } bar && bar.GetInChildren<HealthBarPulsate>(inactive: true) is { } pulse)
            pulse.Enabled = GetInParents<PlayerFacade>() is { IsLocal: true };
    }
}

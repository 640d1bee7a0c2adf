using Torvik.Combat;
using Torvik.Hero;

namespace Torvik.Multiplayer;

/// <summary>
/// Colours the health bar of a player in a match. The bar of this game's player keeps its colour on every side, and
/// only his losses are shown as one's own.
/// </summary>
public sealed class NetworkPlayerHealthColor : TeamChangeObserver
{
    private PlayerFacade? _playerFacade;

    public required Color LocalColor { get; init; }

    protected override void OnCreate()
    {
        base.OnCreate();
        _playerFacade = Get<PlayerFacade>();
        PlayerFacade.OnInitialized(OnPlayerInitialized);
    }

    protected override void OnDestroy()
    {
        PlayerFacade.Forget(OnPlayerInitialized);
        base.OnDestroy();
    }

    protected override void OnTeamChanged(int team)
    {
        var isLocal = _playerFacade is not null && PlayerFacade.Instance == _playerFacade;
        Need<IHealthPresenter>().ModifyFillColor(isLocal ? LocalColor : ColorOf(team));
        Need<LegacyHealth>().DamageLook.IsOwn = isLocal;
    }

    private void OnPlayerInitialized() => OnTeamChanged(TeamMember.Team);
}

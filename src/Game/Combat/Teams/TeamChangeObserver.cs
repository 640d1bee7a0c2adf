using Torvik.Hero;

namespace Torvik.Combat;

/// <summary>Shows the side of its object, and shows it anew when the side or the colours change.</summary>
public abstract class TeamChangeObserver : Component
{
    private TeamColorManager? _colors;

    protected ITeamMember TeamMember { get; private set; } = null!;

    protected abstract void OnTeamChanged(int team);

    protected override void OnCreate()
    {
        TeamMember = Need<ITeamMember>();
        TeamMember.OnTeamChanged += OnTeamChanged;
        _colors = TeamColorManager.Instance;
        if (_colors.Exists())
            _colors.OnColorsChanged += OnColorsChanged;
    }

    protected override void OnStart() => OnColorsChanged();

    protected override void OnDestroy()
    {
        TeamMember.OnTeamChanged -= OnTeamChanged;
        if (_colors is not null)
            _colors.OnColorsChanged -= OnColorsChanged;
    }

    protected static Color ColorOf(int team) => TeamColorManager.Instance?.GetColorForTeam(team) ?? Color.White;

    private void OnColorsChanged() => OnTeamChanged(TeamMember.Team);
}

/// <summary>Colours the health bar.</summary>
public sealed class TeamHealthColor : TeamChangeObserver
{
    protected override void OnTeamChanged(int team) => Need<IHealthPresenter>().ModifyFillColor(ColorOf(team));
}

/// <summary>
/// Colours the health bar of a player in a match. One's own keeps its colour on every side, and only one's own losses are told
/// as such.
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

/// <summary>Colours the badge with the level.</summary>
public sealed class LevelWorldSpaceUITeamColor : TeamChangeObserver
{
    protected override void OnTeamChanged(int team) =>
        Need<LevelWorldSpaceUIPresenter>().ModifyFillColor(ColorOf(team));
}

namespace Torvik.Combat;

/// <summary>Shows the side of its object, and updates it when the side or the colours change.</summary>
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

/// <summary>Shows the side by the colour of the health bar.</summary>
public sealed class TeamHealthColor : TeamChangeObserver
{
    protected override void OnTeamChanged(int team) => Need<IHealthPresenter>().ModifyFillColor(ColorOf(team));
}

/// <summary>Shows the side by the colour of the badge with the level.</summary>
public sealed class LevelWorldSpaceUITeamColor : TeamChangeObserver
{
    protected override void OnTeamChanged(int team) =>
        Need<LevelWorldSpaceUIPresenter>().ModifyFillColor(ColorOf(team));
}

namespace Torvik.Combat;

/// <summary>
/// Says which side its object is on: 0 if nothing else was set, <see cref="TeamManager.NeutralTeam"/> for none.
/// </summary>
public interface ITeamMember
{
    int Team { get; }

    event Action<int>? OnTeamChanged;
}

public sealed class TeamMember : Component, ITeamMember
{
    /// <summary>The side at first.</summary>
    public int Team { get; set; }

    public event Action<int>? OnTeamChanged;

    public void ChangeTeam(int newTeam)
    {
        Team = newTeam;
        OnTeamChanged?.Invoke(newTeam);
    }
}

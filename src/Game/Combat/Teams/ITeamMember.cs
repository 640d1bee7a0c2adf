namespace Torvik.Combat;

/// <summary>Says which side its object is on: 0 unless authored otherwise, <see cref="TeamManager.NeutralTeam"/> on none.</summary>
public interface ITeamMember
{
    int Team { get; }

    event Action<int>? OnTeamChanged;
}

public sealed class TeamMember : Component, ITeamMember
{
    /// <summary>At first.</summary>
    public int Team { get; set; }

    public event Action<int>? OnTeamChanged;

    public void ChangeTeam(int newTeam)
    {
        Team = newTeam;
        OnTeamChanged?.Invoke(newTeam);
    }
}

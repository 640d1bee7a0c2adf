namespace Torvik.Combat;

/// <summary>Passes the members of some teams only.</summary>
public sealed class GameObjectContainsTeamFilter : Component, IGameObjectFilter
{
    public List<int> ContainsTeams { get; set; } = [];

    public void OverrideTeams(List<int> teams) => ContainsTeams = teams;

    public bool IsPassing(GameObject candidate) =>
        candidate.Get<ITeamMember>() is { } member && ContainsTeams.Contains(member.Team);
}

/// <summary>Passes everything but the members of some teams. Rocks belong to no team and always pass.</summary>
public sealed class GameObjectIgnoreTeamFilter : Component, IGameObjectFilter
{
    public List<int> IgnoreTeams { get; set; } = [];

    public void AddTeamToIgnore(int team)
    {
        if (!IgnoreTeams.Contains(team))
            IgnoreTeams.Add(team);
    }

    public void RemoveTeamToIgnore(int team) => IgnoreTeams.Remove(team);

    public void OverrideIgnoreTeams(List<int> teams) => IgnoreTeams = teams;

    public bool IsPassing(GameObject candidate) =>
        candidate.Get<ITeamMember>() is not { } member || !IgnoreTeams.Contains(member.Team);
}

namespace Torvik.Combat;

/// <summary>Passes the members of one team only; all players of a match share it.</summary>
public sealed partial class NetworkGameObjectContainsTeamFilter : NetworkBehaviour, IGameObjectFilter
{
    [Networked]
    public partial int ContainsTeam { get; set; }

    public bool IsPassing(GameObject candidate) => candidate.Get<ITeamMember>()?.Team == ContainsTeam;
}

/// <summary>Passes everything but the members of two teams; all players of a match share them.</summary>
public sealed partial class NetworkGameObjectIgnoreTeamFilter : NetworkBehaviour, IGameObjectFilter
{
    [Networked]
    public partial int IgnoreTeam { get; set; }

    [Networked]
    public partial int AlwaysIgnoreTeam { get; set; }

    public bool IsPassing(GameObject candidate) =>
        candidate.Get<ITeamMember>()?.Team is not { } team || team != IgnoreTeam && team != AlwaysIgnoreTeam;
}

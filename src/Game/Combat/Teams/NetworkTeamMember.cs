namespace Torvik.Combat;

/// <summary>A side that all players of a match know.</summary>
public sealed partial class NetworkTeamMember : NetworkBehaviour, ITeamMember
{
    [Networked(OnChanged = nameof(TeamChanged))]
    public partial int NetworkTeam { get; set; }

    /// <summary>0 before the object has entered the match.</summary>
    public int Team => IsSpawned ? NetworkTeam : 0;

    public event Action<int>? OnTeamChanged;

    [Rpc(From.All, To.All)]
    private void ChangeTeam(int newTeam)
    {
        NetworkTeam = newTeam;
        OnTeamChanged?.Invoke(newTeam);
    }

    private void TeamChanged() => OnTeamChanged?.Invoke(NetworkTeam);
}

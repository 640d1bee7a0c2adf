namespace Torvik.Combat;

/// <summary>A side that all players of a match know.</summary>
public sealed partial class NetworkTeamMember : NetworkBehaviour, ITeamMember
{
    [Networked(OnChanged = nameof(TeamChanged))]
    public partial int NetworkTeam { get; set; }

    /// <summary>The side; 0 until a shared object has entered the match.</summary>
    public int Team => Object is null or { IsSpawned: true } ? NetworkTeam : 0;

    public event Action<int>? OnTeamChanged;

    /// <summary>Changes the side. Any game may ask for it; the game that decides over the object does it.</summary>
    [Rpc(From.All, To.StateAuthority)]
    private void ChangeTeam(int newTeam) => NetworkTeam = newTeam;

    private void TeamChanged() => OnTeamChanged?.Invoke(NetworkTeam);
}

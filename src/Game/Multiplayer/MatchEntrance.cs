namespace Torvik.Multiplayer;

/// <summary>Where the players of a match begin.</summary>
public sealed class MatchEntrance : Component
{
    public required Template Player { get; set; }

    /// <summary>Where players begin, and wake, in turn.</summary>
    public required IReadOnlyList<Vector3> Starts { get; set; }

    public void SpawnPlayer(NetworkRunner match)
    {
        ConnectingWindow.TryHiding();
        // Whoever comes back finds its character waiting.
        if (Hero.PlayerFacade.InstanceExists)
            return;
        var me = match.LocalPlayer;
        match
            .Spawn(Player, Starts[(me.Number - 1) % Starts.Count], inputAuthority: me)
            .Need<PlayerInMatch>()
            .Introduce(LocalPlayerData.NickName, LocalPlayerData.Avatar);
    }
}

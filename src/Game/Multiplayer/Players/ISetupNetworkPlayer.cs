namespace Torvik.Multiplayer;

/// <summary>Prepares each player of a match; it stands on the object of the <see cref="GameStateController"/>.</summary>
public interface ISetupNetworkPlayer
{
    /// <summary>Called in every game, again whenever name or picture change.</summary>
    void Setup(PlayerController playerController, PlayerRef player);
}

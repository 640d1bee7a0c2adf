namespace Torvik.Multiplayer;

/// <summary>Prepares each player of a match. It is on the object of the <see cref="GameStateController"/>.</summary>
public interface ISetupNetworkPlayer
{
    /// <summary>Called in every game, and again whenever name or picture change.</summary>
    void Setup(PlayerController playerController, PlayerRef player);
}

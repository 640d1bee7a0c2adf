using Torvik.Hero;

namespace Torvik.Multiplayer;

/// <summary>Lets the map prepare each player who enters the match.</summary>
public sealed class MultiplayerPlayerStatsSetter : Component, IPlayerStatsSetter
{
    public void Setup(PlayerFacade player) => MultiplayerPlayerSetter.Instance?.SetupPlayerStats(player);
}

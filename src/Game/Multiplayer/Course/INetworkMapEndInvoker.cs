namespace Torvik.Multiplayer;

/// <summary>
/// Notices when a match is decided. It is on the object of the <see cref="NetworkMapGameFlow"/>. It works in each game
/// from what all of them know, so the end is noticed whichever game is lost.
/// </summary>
public interface INetworkMapEndInvoker
{
    event Action<EndGameInfo>? End;
}

/// <param name="WinnerTeam"><see cref="Combat.TeamManager.NeutralTeam"/> when no player has won.</param>
public readonly record struct EndGameInfo(int WinnerTeam);

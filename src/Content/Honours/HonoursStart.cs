using Device;

namespace Torvik.Content.Honours;

/// <summary>Tells the player's platform who else plays, and in what they compare themselves.</summary>
public sealed class HonoursStart : StartHook
{
    public override void BeforeFirstScene()
    {
        var account = Handset.Current.Account;
        account.Fellows = Boards.Fellows;
        account.TimedBoards = [Boards.PlatformName(Boards.Bailiff)];
        account.LatestBoards = [Boards.PlatformName(Boards.Purse)];
    }
}

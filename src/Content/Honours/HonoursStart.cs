using Device;

namespace Torvik.Content.Honours;

/// <summary>Tells the player's platform what there is to achieve, and who else plays.</summary>
public sealed class HonoursStart : StartHook
{
    public override void BeforeFirstScene()
    {
        var account = Handset.Current.Account;
        account.KnownAchievements = [.. Deeds.All.Achievements.Select(static deed => deed.Key)];
        account.Fellows = Boards.Fellows;
        account.TimedBoards = [Boards.Bailiff.Key];
    }
}

using Device;

namespace Torvik.Content.Honours;

/// <summary>Tells the player's platform who else plays.</summary>
public sealed class HonoursStart : StartHook
{
    public override void BeforeFirstScene() => Handset.Current.Account.Fellows = Boards.Fellows;
}

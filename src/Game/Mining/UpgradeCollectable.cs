/*
 * Grants levels of one upgrade when collected, one call per level, then announces them together.
 */
using Torvik.Collectables;
using Torvik.Economy;
using Torvik.Hero;
using Torvik.Hero.Presence;

namespace Torvik.Mining;

/// <summary>A collectable that gives free levels of an upgrade.</summary>
public sealed class UpgradeCollectable : GenericCollectable
{
    public required UpgradeNode UpgradeNode { get; init; }

    public int LevelsToAdd { get; init; } = 1;

    protected override void OnCollect()
    {
        for (var i = 0; i < LevelsToAdd; i++)
            UpgradeNode.BuyLevelForFree();
        // Without a PlayerFacade the levels are still granted; only the message is left out.
        PlayerFacade.Instance?.TellGain(UpgradeNode.DisplayName, LevelsToAdd, UpgradeNode.ThemeColor);
    }
}

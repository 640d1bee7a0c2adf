/*
 * Raises an upgrade node by free levels when the base class gives the content, then shows a text
 * over the player.
 */
using Torvik.Economy;
using Torvik.Hero;
using Torvik.Ui;

namespace Torvik.Collectables;

/// <summary>Free levels of an upgrade.</summary>
public sealed class UpgradeCollectable : GenericCollectable
{
    private static readonly Vector3 OverHead = new(0, 3.4f, 0);

    public required UpgradeNode UpgradeNode { get; init; }

    public int LevelsToAdd { get; init; } = 1;

    protected override void OnCollect()
    {
        for (var i = 0; i < LevelsToAdd; i++)
            UpgradeNode.BuyLevelForFree();
        // The levels are already given here, so without a player only the text is left out.
        if (PlayerFacade.Instance is not { } player)
            return;

        var text = $"{UpgradeNode.DisplayName} +{LevelsToAdd}";
        FloatingTextsRoot
            .Instance?.Pool.GetItem()
            .Show(text, player.Transform, UpgradeNode.ThemeColor, scale: 1.5f, above: OverHead);
    }
}

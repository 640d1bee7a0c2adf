/*
 * Declares the digger's coins and the pickaxe and weapon upgrades as assets, each set up by a
 * callback; both upgrades take their price in those coins.
 */
using Torvik.Economy;

namespace Torvik.Content.Hero;

[Content]
static class DiggerUpgrades
{
    public static CurrencyNode Coins => Assets.Asset<CurrencyNode>(coins => coins.Id = "digger_coins");
    public static UpgradeNode Pickaxe =>
        Assets.Asset<UpgradeNode>(upgrade =>
        {
            upgrade.Id = "digger_pickaxe";
            upgrade.PriceCurrency = Coins;
        });
    public static UpgradeNode Weapon =>
        Assets.Asset<UpgradeNode>(upgrade =>
        {
            upgrade.Id = "digger_weapon";
            upgrade.PriceCurrency = Coins;
        });
}

/*
 * Lists the codes that players can redeem, with the reward for each and the villager who hands it
 * over.
 */
using Torvik.Content.Economy;
using Torvik.Shop;

namespace Torvik.Content.Shop;

[Content]
public static class Codes
{
    public static RedeemCodes All =>
        Assets.Asset<RedeemCodes>(codes =>
        {
            codes.Giver = new RewardGiver.Villager("wilma", "wilma_gives");
            codes.Known =
            [
                Code("TEAFORTWO", new() { Currencies = [new() { Id = Currencies.Tea.Id, Amount = 3 }] }),
                Code("HENHOLIDAY", new() { Currencies = [new() { Id = Currencies.Gems.Id, Amount = 20 }] }),
                Code("WIPEYOURFEET", new() { Items = [new() { Id = "puddle_boots" }] }),
            ];
        });

    /// <summary>
    /// Rewards name currencies through Currencies but items by a bare string, so the compiler won't
    /// notice when an item's id changes.
    /// </summary>
    private static RedeemData Code(string code, OfferData reward) => new() { Code = code, Reward = reward };
}

namespace Torvik.Multiplayer;

/// <summary>1 on a map on which the bot can sell.</summary>
public sealed class ShopConsideration : Consideration
{
    protected override float Calculate(GameObject gameObject) =>
        CoopMapShopHelper.Of(BotOf(gameObject)) is null ? 0 : 1;
}

using Torvik.Combat;

namespace Torvik.Multiplayer;

/// <summary>The place where a bot sells and buys.</summary>
public sealed class CoopMapShopHelper : MapHelper<CoopMapShopHelper>
{
    public required TriggerDetector ShopDetector { get; init; }

    /// <summary>Where the bot stands while it does so.</summary>
    public required Transform ShopTransform { get; init; }

    public bool IsBotInShop(IDetectable bot) => ShopDetector.AllDetected.Contains(bot);
}

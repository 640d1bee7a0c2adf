using Torvik.Combat;

namespace Torvik.Multiplayer;

/// <summary>Where a bot sells and buys.</summary>
public sealed class CoopMapShopHelper : MapHelper<CoopMapShopHelper>
{
    public required TriggerDetector ShopDetector { get; init; }

    /// <summary>Where it stands meanwhile.</summary>
    public required Transform ShopTransform { get; init; }

    public bool IsBotInShop(IDetectable bot) => ShopDetector.AllDetected.Contains(bot);
}

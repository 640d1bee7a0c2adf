using Torvik.Hero;
using Torvik.Shop;

namespace Torvik.Pass;

/// <summary>A reward that a season gives once.</summary>
/// <param name="DataKey">The key under which it is saved that the reward was taken.</param>
public sealed record PassReward(string DataKey, OfferItem Item, bool IsPremium = false)
{
    private static readonly PerGame<FloatRemoteValue> CoinMultiplier = new(static () =>
        new("coin_multiplier", 1) { Least = .01f }
    );

    /// <summary>
    /// True if a film, that is a video advertisement, can double it. That works for amounts of a currency that
    /// everybody gets.
    /// </summary>
    public bool CanDouble => !IsPremium && Item is CurrencyItem;

    public bool IsClaimed => PassDataSaver.Instance.IsClaimed(DataKey);

    /// <summary>How much more coins are worth: as much as the coins that the shop pays for ore.</summary>
    private float Worth =>
        Item is CurrencyItem { Node: var node } && node == PlayerFacade.Instance?.Coins
            ? CoinMultiplier.Value.Value
            : 1;

    public OfferItem Times(float multiplier) => Item with { Amount = (int)(Item.Amount * multiplier * Worth) };

    /// <summary>
    /// Gives the reward to the player. Even if the program is killed meanwhile, he has it or can still take it.
    /// </summary>
    /// <param name="source">The source of the reward for reports.</param>
    public Handover Claim(float multiplier, string source)
    {
        var given = Handover.Nothing;
        if (!IsClaimed)
            DataSaveManager.Instance.Together(() =>
            {
                PassDataSaver.Instance.SetClaimed(DataKey);
                given = new Handover(Times(multiplier).Collect(), null, source);
            });
        return given;
    }
}

using Torvik.Hero;
using Torvik.Shop;

namespace Torvik.Pass;

/// <summary>Something that a season gives once.</summary>
/// <param name="DataKey">The key under which it is saved that the reward was taken.</param>
public sealed record PassReward(string DataKey, OfferItem Item, bool IsPremium = false)
{
    private static readonly PerGame<FloatRemoteValue> CoinMultiplier = new(static () =>
        new("coin_multiplier", 1) { Least = .01f }
    );

    /// <summary>A film doubles what everybody gets and what is counted.</summary>
    public bool CanDouble => !IsPremium && Item is CurrencyItem;

    public bool IsClaimed => PassDataSaver.Instance.IsClaimed(DataKey);

    /// <summary>Coins are as dear here as those that ore is sold for.</summary>
    private float Worth =>
        Item is CurrencyItem { Node: var node } && node == PlayerFacade.Instance?.Coins
            ? CoinMultiplier.Value.Value
            : 1;

    public OfferItem Times(float multiplier) => Item with { Amount = (int)(Item.Amount * multiplier * Worth) };

    /// <summary>Whenever the program is killed, the player has it or can still take it.</summary>
    /// <param name="source">For reports.</param>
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

using Torvik.Shop;

namespace Torvik.Pass;

/// <summary>Something that a season gives once.</summary>
/// <param name="DataKey">That it was taken is saved by it.</param>
public sealed record PassReward(string DataKey, OfferItem Item, bool IsPremium = false)
{
    /// <summary>A film doubles what everybody gets and what is counted.</summary>
    public bool CanDouble => !IsPremium && Item is CurrencyItem;

    public bool IsClaimed => PassDataSaver.Instance.IsClaimed(DataKey);

    public OfferItem Times(float multiplier) => Item with { Amount = (int)(Item.Amount * multiplier) };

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

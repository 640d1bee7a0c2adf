using Torvik.Conditions;
using Torvik.Shop.Purchases;

namespace Torvik.Shop;

/// <summary>Gives something every day to players who have subscribed to it.</summary>
public sealed class DailyGift : Component
{
    private const float SecondsBetweenLooks = 1;

    private float _wait;

    public required NonConsumableProduct Subscription { get; init; }
    public required Offer Gift { get; init; }

    /// <summary>Met when the next gift is due.</summary>
    public required TimedCondition NextDay { get; init; }

    protected override void OnFrame()
    {
        _wait -= Time.RealDelta;
        if (_wait > 0)
            return;
        _wait = SecondsBetweenLooks;
        if (!NextDay.IsMet || !Subscription.IsBought)
            return;
        DataSaveManager.Instance.Together(() =>
        {
            NextDay.Use();
            Gift.Obtain("iap").Show();
        });
    }
}

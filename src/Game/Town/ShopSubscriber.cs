using Torvik.Economy;
using Torvik.Hero;
using Torvik.StandingStill;
using Torvik.States;

namespace Torvik.Town;

/// <summary>
/// Calls what content adds after each sale. If <see cref="CalculateNeededCurrency"/> is one of them, a new player's first sale
/// pays for the first pickaxe and weapon, however little he has brought. He is then sent on to buy them.
/// </summary>
public sealed class ShopSubscriber : Component
{
    /// <summary>The coins have nearly all arrived by then.</summary>
    private const float SecondsAtCounter = 1.5f;

    public required ShopController ShopController { get; set; }

    public Signal OnSellAll { get; } = [];

    /// <summary>Said by the one who rounds up.</summary>
    public Signal OnRoundedUp { get; } = [];

    /// <summary>Gives what is missing to the price of both tools; for whoever has bought nothing yet.</summary>
    public void CalculateNeededCurrency()
    {
        if (Beginning.IsOver || PlayerFacade.Instance is not { } player || HasBought(player))
            return;

        var missing = player.WeaponUpgrade.Price + player.PickaxeUpgrade.Price - player.Coins.Value;
        if (missing > 0)
        {
            AddCurrency(missing);
            OnRoundedUp.Raise();
        }
        Later(SecondsAtCounter, ReturnToNormalState);
    }

    public void AddCurrency(int val)
    {
        if (PlayerFacade.Instance is not { } player)
            return;

        player.Coins.AddWithAnimation(val, Transform.Position);
        Analytics.Economy.CurrencyAccrual(player.Coins.Id, val, "tutorial");
    }

    /// <summary>Ends the talk at the counter.</summary>
    public void ReturnToNormalState() => PlayerUiTriggerInteractor.Instance?.ClearAllRegistered();

    protected override void OnEnable() => ShopController.StartedSelling += OnStartedSelling;

    protected override void OnDisable() => ShopController.StartedSelling -= OnStartedSelling;

    private static bool HasBought(PlayerFacade player) =>
        player.WeaponUpgrade.Level > 1 || player.PickaxeUpgrade.Level > 1 || player.Backpack.UpgradeHolder.Level > 1;

    private void OnStartedSelling(ShopTransactionInfo info) => OnSellAll.Raise();
}

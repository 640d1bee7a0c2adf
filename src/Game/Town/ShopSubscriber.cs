using Torvik.Economy;
using Torvik.Hero;
using Torvik.StandingStill;
using Torvik.States;

namespace Torvik.Town;

/// <summary>
/// Lets content react after each sale. If <see cref="CalculateNeededCurrency"/> is part of that, a new player's first
/// sale pays for the first pickaxe and weapon, however little he has brought. He is then sent on to buy them.
/// </summary>
public sealed class ShopSubscriber : Component
{
    /// <summary>Seconds until the talk ends: nearly all coins have arrived by then.</summary>
    private const float SecondsAtCounter = 1.5f;

    public required ShopController ShopController { get; set; }

    public Signal OnSellAll { get; } = [];

    /// <summary>Raised when the price was rounded up, for the words of the shopkeeper.</summary>
    public Signal OnRoundedUp { get; } = [];

    /// <summary>Adds the coins that are missing for both tools, if the player has not bought any yet.</summary>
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

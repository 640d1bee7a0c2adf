using Torvik.Analytics;
using Torvik.Economy;
using Torvik.Monetization;
using Torvik.Ui;

namespace Torvik.Machines;

/// <summary>
/// The screen on which the player pays for the machine in front of him. If he has too few coins, it offers him a film
/// or gems.
/// </summary>
public abstract class MachineUI : UIPanel
{
    public required CurrencyButton CoinsButton { get; init; }
    public required CurrencyButton GemsButton { get; init; }
    public required UIButton AdButton { get; init; }

    protected abstract IPaidMachine? Machine { get; }

    /// <summary>The placement of the advertisement after a payment, for the service that shows it.</summary>
    protected abstract string PlacementAfter(CurrencyButton payment);

    public void SetUp()
    {
        if (Machine is not { } machine)
            return;

        CoinsButton.OverridePrice(machine.Cost);
        GemsButton.OverridePrice(Math.Max(0, machine.GemCost));
        GemsButton.SetActive(machine.GemCost >= 0 && !CoinsButton.CanAfford);
        AdButton.GameObject.Active = !CoinsButton.CanAfford && !AdsConfig.Instance.IsRewardedVideosDisabled;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        CoinsButton.AddListener(PayWithCoins);
        GemsButton.AddListener(PayWithGems);
        AdButton.Clicked += WatchAd;
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        CoinsButton.RemoveListener(PayWithCoins);
        GemsButton.RemoveListener(PayWithGems);
        AdButton.Clicked -= WatchAd;
    }

    protected override void OnAnimShow()
    {
        base.OnAnimShow();
        SetUp();
    }

    private void WatchAd()
    {
        if (Machine is not { } machine)
            return;

        AdsAnalytics.Reward.SetReward(machine.Kind, 1);
        machine.VideoAdConfig.Show(null, machine.Work, static () => GameLog.Current.Message("Ad watch fail"));
    }

    private void PayWithCoins() => Pay(CoinsButton);

    private void PayWithGems() => Pay(GemsButton);

    private void Pay(CurrencyButton button)
    {
        if (Machine is not { } machine)
            return;

        var price = button.Price;
        machine.Work();
        Analytics.Economy.VirtualCurrencyPayment(machine.Kind, "building", 1, price, button.CurrencyNode.Id);
        // A player for whom films are switched off is not shown one after paying, either.
        if (!AdsConfig.Instance.IsRewardedVideosDisabled)
            AdsConfig.Instance.ShowInterstitial(PlacementAfter(button), delay: .5f, showTeaser: true);
    }
}

/// <summary>The screen of <see cref="Bridge.CurrentBridge"/>.</summary>
public sealed class BridgeUI : MachineUI
{
    /// <summary>
    /// The placements for these payments. The first was misspelt from the start, and can't be changed on one side only.
    /// </summary>
    private const string AfterCoins = "build_bride";
    private const string AfterGems = "build_bridge";

    protected override IPaidMachine? Machine => Bridge.CurrentBridge;

    protected override string PlacementAfter(CurrencyButton payment) => payment == CoinsButton ? AfterCoins : AfterGems;
}

/// <summary>The screen of <see cref="Elevator.CurrentElevator"/>.</summary>
public sealed class ElevatorUI : MachineUI
{
    protected override IPaidMachine? Machine => Elevator.CurrentElevator;

    protected override string PlacementAfter(CurrencyButton payment) => "summon_elevator";
}

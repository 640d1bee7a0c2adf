using Torvik.Analytics;
using Torvik.Conditions;
using Torvik.Economy;
using Torvik.Hero;
using Torvik.Localization;
using Torvik.StandingStill;
using Torvik.Ui;

namespace Torvik.Rover;

/// <summary>The rover's window, in which he sells bottles. The first bottle costs nothing.</summary>
public sealed class PowerUpView : UIPanel
{
    private readonly IntRemoteValue _duration = new("rover_powerup_duration_sec", 60) { Least = 1 };

    private IDataProperty<bool> _isFreePowerUpUsed = null!;
    private bool _isTaken;

    /// <summary>The time at which the last bottle from here is used up.</summary>
    private double _lastsUntil;

    public required Button PowerUpFreeButton { get; init; }
    public required CurrencyButton PowerUpGemsButton { get; init; }
    public required AdButton PowerUpAdsButton { get; init; }

    /// <summary>Explains what a bottle does, and for how many seconds.</summary>
    public required Label PowerUpDurationText { get; init; }

    /// <summary>The upgrade whose value tells how much longer than usual a bottle lasts.</summary>
    public required UpgradeNode Wick { get; init; }

    /// <summary>A player who meets this condition never pays.</summary>
    public Condition? PlayPass { get; set; }

    /// <summary>Seconds that one bottle lasts.</summary>
    private int Duration => (int)MathF.Round(_duration.Value * Wick.Value);

    private static PlayerPowerUp? PowerUp => PlayerFacade.Instance?.PowerUp;

    protected override void OnCreate()
    {
        base.OnCreate();
        _isFreePowerUpUsed = DataSaveManager.Instance.GetProperty("is_free_power_up_taken", false);
        PowerUpFreeButton.Clicked.Add(OnFreeButtonClicked);
        PowerUpGemsButton.OnSuccess.Add(BuyPowerUp);
        PowerUpAdsButton.AddListener(OnPowerUpClicked);
        PowerUpAdsButton.OnSuccess.Add(Take);
    }

    protected override void OnAnimShow()
    {
        base.OnAnimShow();
        _isTaken = false;
        // A new bottle does not lengthen the last one from here. The time of bottles that the player has found
        // elsewhere stays.
        if (Time.Now < _lastsUntil && PowerUp is { TimeLeft: > 0 } running)
            running.Activate(0);
        PowerUpDurationText.Text = string.Format(
            NumberText.Format,
            LocalizationController.GetString("lamp_juice_text"),
            Duration
        );
        RedrawButtons();
    }

    protected override void OnAnimHide()
    {
        base.OnAnimHide();
        if (!_isTaken)
            return;

        _isTaken = false;
        // The time of the bottle only begins now, when the player can use it.
        Begin();
    }

    private void RedrawButtons()
    {
        var isFree = !_isFreePowerUpUsed.Value || PlayPass is { IsMet: true };
        PowerUpFreeButton.GameObject.Active = isFree;
        PowerUpGemsButton.SetActive(!isFree);
        PowerUpAdsButton.SetActive(!isFree);
    }

    private void OnFreeButtonClicked()
    {
        _isFreePowerUpUsed.Value = true;
        Take();
    }

    private void BuyPowerUp()
    {
        Analytics.Economy.VirtualCurrencyPayment(
            "power_up",
            "upgrade",
            1,
            PowerUpGemsButton.Price,
            PowerUpGemsButton.CurrencyNode.Id
        );
        Take();
    }

    private void OnPowerUpClicked() => AdsAnalytics.Reward.SetReward("power_up", 1);

    private void Take()
    {
        if (_isTaken)
            return;

        // A player who has walked on during a film drinks the bottle on the way.
        if (!IsShown)
        {
            PowerUp?.Activate(Duration);
            Begin();
            return;
        }

        _isTaken = true;
        PowerUp?.Activate(float.PositiveInfinity);
        PlayerUiTriggerInteractor.Instance?.Hide();
        PlayerUiTriggerInteractor.Instance?.ResetToDefaultState();
    }

    private void Begin()
    {
        _lastsUntil = Time.Now + Duration;
        PowerUp?.ModifyLeftTime(Duration);
        RoverSpawner.Instance?.Hide();
    }
}

using Torvik.Analytics;
using Torvik.Localization;
using Torvik.Offers;
using Torvik.Ui;

namespace Torvik.Hero.Turbo;

/// <summary>Stands by an empty bottle: says when it is full again, and fills it at once for a film.</summary>
public sealed class TurboModeAdPanel : UIPanel
{
    private const float SecondsBetweenLooks = 0.5f;

    private readonly IDataProperty<DateTime> _respawnTime = TurboModeSpawner.GetRespawnTime();
    private float _wait;

    public required Label TimeLeft { get; init; }

    /// <summary>The charges of a bottle.</summary>
    public required Label AmountEnergy { get; init; }
    public required AdButton AdButton { get; init; }

    protected override void OnCreate()
    {
        base.OnCreate();
        AdButton.AddListener(static () => AdsAnalytics.Reward.SetReward("energy", 1));
        AdButton.OnSuccess.Add(Refill);
    }

    protected override void OnAnimShow()
    {
        base.OnAnimShow();
        AmountEnergy.Text = $"+{PlayerFacade.Instance?.Turbo.AddEnergyValue}";
        _wait = 0;
    }

    protected override void OnFrame()
    {
        _wait -= Time.Delta;
        if (_wait > 0)
            return;
        _wait = SecondsBetweenLooks;
        TimeLeft.Text = TextFormatter.FormatTime(_respawnTime.Value - ServerTimeGetter.BestNow);
        AdButton.Redraw();
    }

    private void Refill()
    {
        _respawnTime.Value = ServerTimeGetter.BestNow;
        PlayerUiTriggerInteractor.Instance?.Hide();
        PlayerUiTriggerInteractor.Instance?.ResetToDefaultState();
    }
}

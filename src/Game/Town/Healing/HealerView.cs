using Torvik.Analytics;
using Torvik.Combat;
using Torvik.Hero;
using Torvik.Monetization;
using Torvik.StandingStill;
using Torvik.Ui;

namespace Torvik.Town.Healing;

/// <summary>The nurse's window: health for whoever lacks some, and tea for later.</summary>
public sealed class HealerView : UIPanel
{
    /// <summary>After the question whether an advertisement is due.</summary>
    private const float SecondsToHeal = .2f;

    private IHealth? _health;

    public required Button HealButton { get; init; }

    public required IRewardedAd VideoAd { get; init; }

    /// <summary>On the button, where it costs a film.</summary>
    public required GameObject FilmSign { get; init; }

    /// <summary>With the button, for whoever lacks something.</summary>
    public required GameObject HurtInfo { get; init; }

    /// <summary>Shown to whoever lacks nothing.</summary>
    public required GameObject FullHpInfo { get; init; }

    /// <summary>Shown to whoever calls from a cave: tea can be sent, hands can't.</summary>
    public required GameObject FarAwayInfo { get; init; }

    public Signal OnHealed { get; } = [];

    /// <summary>Null for whoever calls from afar.</summary>
    private static HealerPlace? Place => PlayerUiTriggerInteractor.Instance?.CurrentTrigger?.Get<HealerPlace>();

    protected override void OnCreate()
    {
        base.OnCreate();
        HealButton.Clicked.Add(OnClicked);
    }

    protected override void OnDestroy()
    {
        HealButton.Clicked.Remove(OnClicked);
        Forget();
        base.OnDestroy();
    }

    protected override void OnAnimShow()
    {
        base.OnAnimShow();
        Forget();
        _health = PlayerFacade.Instance?.Health;
        _health?.ValueChanged += Redraw;
        Redraw();
    }

    protected override void OnAnimHide()
    {
        base.OnAnimHide();
        Forget();
    }

    private void Forget()
    {
        _health?.ValueChanged -= Redraw;
        _health = null;
    }

    private void Redraw()
    {
        var isWell = _health is not { IsFull: false };
        var isHere = PlayerFacade.Instance is { IsInTown: true } || Place is not null;
        FilmSign.Active = Place is { HealForRewardedVideo: true } && VideoAd.HasFilm;
        HurtInfo.Active = isHere && !isWell;
        HealButton.IsInteractable = true;
        FullHpInfo.Active = isHere && isWell;
        FarAwayInfo.Active = !isHere;
    }

    private void OnClicked()
    {
        HealButton.IsInteractable = false;
        if (Place is { HealForRewardedVideo: true })
        {
            AdsAnalytics.Reward.SetReward("heal", 1);
            VideoAd.Show(displayed: null, Heal, Redraw);
            return;
        }
        AdsConfig.Instance.ShowInterstitial("heal");
        // Whoever called her by an empty cup holds the time.
        Later(SecondsToHeal, Heal, real: true);
    }

    private void Heal()
    {
        PlayerFacade.Instance?.StatHandler.HealFully();
        Place?.OnHealed();
        OnHealed.Raise();
    }
}

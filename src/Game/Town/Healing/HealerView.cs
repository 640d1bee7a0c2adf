using Torvik.Analytics;
using Torvik.Combat;
using Torvik.Hero;
using Torvik.Monetization;
using Torvik.StandingStill;
using Torvik.Ui;

namespace Torvik.Town.Healing;

/// <summary>The nurse's window. It offers healing to a player who lacks health, and tea for later.</summary>
public sealed class HealerView : UIPanel
{
    /// <summary>Seconds until the player is healed, after it was decided whether an advertisement comes.</summary>
    private const float SecondsToHeal = .2f;

    private IHealth? _health;

    public required Button HealButton { get; init; }

    public required IRewardedAd VideoAd { get; init; }

    /// <summary>A sign on the button, if healing costs a film.</summary>
    public required GameObject FilmSign { get; init; }

    /// <summary>A text beside the button, for players who lack health.</summary>
    public required GameObject HurtInfo { get; init; }

    /// <summary>A text for players with full health.</summary>
    public required GameObject FullHpInfo { get; init; }

    /// <summary>
    /// A text for players who call from a cave: tea can be sent there, but the nurse can't heal them.
    /// </summary>
    public required GameObject FarAwayInfo { get; init; }

    public Signal OnHealed { get; } = [];

    /// <summary>The nurse's place; null if the player calls from far away.</summary>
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
        // Game time stands still if the player has called her by an empty cup, so this uses real time.
        Later(SecondsToHeal, Heal, real: true);
    }

    private void Heal()
    {
        PlayerFacade.Instance?.StatHandler.HealFully();
        Place?.OnHealed();
        OnHealed.Raise();
    }
}

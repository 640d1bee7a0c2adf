using Torvik.Hero;
using Torvik.Hud;
using Torvik.Monetization;
using Torvik.Shop.Purchases;
using Torvik.StandingStill;
using Torvik.Town;
using Torvik.Ui;

namespace Torvik.Shop;

/// <summary>
/// Shows one thing to a player who comes back to the game: an offer that runs, or a note that leads to a part of the shop. The
/// note comes at the first starts, until it was followed or the remote configuration chooses another. Later the offer comes
/// again whenever some advertisements were seen, at as calm a moment.
/// </summary>
public sealed class PromoPanel : Component
{
    /// <summary>Seconds for which somebody stands about in town before it opens.</summary>
    private const float QuietSeconds = 2;

    /// <summary>Since another window was open: whoever closes one has something else in mind.</summary>
    private const float FreeSeconds = 10;

    /// <summary>The start that passes without it.</summary>
    private const int Pause = 2;
    private const int Last = 3;
    private const int Followed = 10;

    /// <summary>Whoever comes home from a match has not just come back to the game.</summary>
    private static readonly PerGame<bool> IsGreeted = new();

    private readonly BoolRemoteValue _isEnabled = new("promo_panel_enabled", true);
    private readonly IntRemoteValue _number = new("promo_panel_text");
    private readonly IDataProperty<int> _previous = DataSaveManager.Instance.GetProperty("promo_previous_index", 0);
    private readonly IDataProperty<int> _timesOpened = DataSaveManager.Instance.GetProperty("promo_times_opened", 0);

    /// <summary>Nobody is greeted with an advertisement before the first step.</summary>
    private bool _hasWalked;
    private float _free;
    private float _quiet;
    private bool _isDue;

    public required IReadOnlyList<PromoNote> Notes { get; init; }
    public required Page<PromoNote, bool> Page { get; init; }

    /// <summary>Seen while it is active.</summary>
    public required GameObject Window { get; init; }

    /// <summary>Only in this mode of the screen it opens.</summary>
    public required UiAnimState GameplayState { get; init; }

    /// <summary>Nothing else is open, the pause neither.</summary>
    private bool IsFree =>
        GameplayState.IsActive
        && !InputState.Current.IsChoosing
        && !OfferItemObtainer.IsBusy
        && PlayerUiTriggerInteractor.Instance is not { CurrentState: PlayerUiTriggerInteractor.State.Selected }
        && Time.Delta > 0;

    /// <summary>The player stands about in town, where nothing is said, shown or about to open.</summary>
    private bool IsQuiet =>
        _hasWalked
        && AdsConfig.Instance.CanInterrupt
        && !Townsperson.IsAnybodySpeaking
        && !Attention.IsOn(Sight.Cards | Sight.Fight)
        && PlayerUiTriggerInteractor.Instance is not { CurrentState: PlayerUiTriggerInteractor.State.Selecting }
        && PlayerFacade.Instance is null or { IsInTown: true, IsMoving: false };

    /// <summary>From the next start on the note comes as if it were new.</summary>
    public void ResetTimesOpened() => _timesOpened.Value = 0;

    protected override void OnCreate() => Page.Wished += OnWished;

    protected override void OnStart()
    {
        if (IsGreeted.Value)
            return;

        if (_previous.Value != _number.Value)
            (_previous.Value, _timesOpened.Value) = (_number.Value, 0);
        _isDue = _isEnabled.Value && _number.Value >= 0 && _number.Value < Notes.Count;
        _isDue &= _timesOpened.Value <= Last && _timesOpened.Value != Pause;
        if (_timesOpened.Value == Pause)
            _timesOpened.Value = Last;
    }

    protected override void OnFrame()
    {
        _hasWalked |= PlayerFacade.Instance is null or { IsMoving: true };
        _free = IsFree ? _free + Time.RealDelta : 0;
        _quiet = IsQuiet ? _quiet + Time.RealDelta : 0;
        if (_free < FreeSeconds || _quiet < QuietSeconds)
            return;

        _quiet = 0;
        // Asked only now, as it looks through the whole town.
        if (Townsperson.IsAnybodyFestive)
            return;

        var isBack = !IsGreeted.Value;
        IsGreeted.Value = true;
        var hasOffer = SpecialOfferManager.Instance?.TryShowOffer(isBack) == true;
        if (!hasOffer && isBack && _isDue && PurchasingController.Instance.IsOpen)
            Open();
    }

    protected override void OnDestroy() => IsGreeted.Value = true;

    private void Open()
    {
        _timesOpened.Value++;
        Page.Show(Notes[_number.Value]);
        Window.Active = true;
    }

    private void OnWished(bool follows)
    {
        Window.Active = false;
        if (!follows)
            return;
        _timesOpened.Value = Followed;
        Analytics.EventSender.Track("promo_panel_opened");
        ShopPanel.Instance?.ScrollToSection(Page.Shown!.Section);
    }
}

/// <param name="Text">Text key.</param>
/// <param name="Section">What it is about.</param>
public sealed record PromoNote(string Text, ShopSection Section);

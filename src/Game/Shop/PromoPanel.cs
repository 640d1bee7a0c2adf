using Torvik.Hero;
using Torvik.Hud;
using Torvik.Monetization;
using Torvik.Shop.Purchases;
using Torvik.StandingStill;
using Torvik.Town;
using Torvik.Ui;

namespace Torvik.Shop;

/// <summary>
/// Shows one thing to a player who comes back to the game: an offer that runs, or a note that leads to a section of the
/// shop. The note comes at the first starts, until it was followed or the remote configuration chooses another. Later
/// the offer comes again whenever some advertisements were seen, also at a calm moment.
/// </summary>
public sealed class PromoPanel : Component
{
    /// <summary>Seconds for which the player has to stand about in town before it opens.</summary>
    private const float QuietSeconds = 2;

    /// <summary>Seconds since another window was open: a player who closes one has something else in mind.</summary>
    private const float FreeSeconds = 10;

    /// <summary>The number of the start at which no note comes.</summary>
    private const int Pause = 2;
    private const int Last = 3;
    private const int Followed = 10;

    /// <summary>
    /// True once it was shown in this run: a player who comes home from a match has not just come back to the game.
    /// </summary>
    private static readonly PerGame<bool> IsGreeted = new();

    private readonly BoolRemoteValue _isEnabled = new("promo_panel_enabled", true);
    private readonly IntRemoteValue _number = new("promo_panel_text");
    private readonly IDataProperty<int> _previous = DataSaveManager.Instance.GetProperty("promo_previous_index", 0);
    private readonly IDataProperty<int> _timesOpened = DataSaveManager.Instance.GetProperty("promo_times_opened", 0);

    /// <summary>True once the player has taken a step. Before that he sees no advertisement.</summary>
    private bool _hasWalked;
    private float _free;
    private float _quiet;
    private bool _isDue;

    public required IReadOnlyList<PromoNote> Notes { get; init; }
    public required Page<PromoNote, bool> Page { get; init; }

    /// <summary>The window, which is seen while it is active.</summary>
    public required GameObject Window { get; init; }

    /// <summary>The mode of the screen in which it may open.</summary>
    public required UiAnimState GameplayState { get; init; }

    /// <summary>True if no other window is open, nor the pause.</summary>
    private bool IsFree =>
        GameplayState.IsActive
        && !InputState.Current.IsChoosing
        && !OfferItemObtainer.IsBusy
        && PlayerUiTriggerInteractor.Instance is not { CurrentState: PlayerUiTriggerInteractor.State.Selected }
        && Time.Delta > 0;

    /// <summary>True if the player stands about in town, and nothing is said, shown or about to open.</summary>
    private bool IsQuiet =>
        _hasWalked
        && AdsConfig.Instance.CanInterrupt
        && !Townsperson.IsAnybodySpeaking
        && !Attention.IsOn(Sight.Cards | Sight.Fight)
        && PlayerUiTriggerInteractor.Instance is not { CurrentState: PlayerUiTriggerInteractor.State.Selecting }
        && PlayerFacade.Instance is null or { IsInTown: true, IsMoving: false };

    /// <summary>Lets the note come again from the next start on, as if it were new.</summary>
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

/// <param name="Text">The text key of the note.</param>
/// <param name="Section">The section of the shop that it is about.</param>
public sealed record PromoNote(string Text, ShopSection Section);

using Torvik.Caves;
using Torvik.Economy;
using Torvik.HardMode;
using Torvik.Ui;

namespace Torvik.Shop;

/// <summary>
/// Opens the shop. A dot shows that there are new wares until the player has looked at them. It is also there if he
/// comes back after most of a day. At first all wares are new. Once the rent has doubled, the player knows the shop.
/// </summary>
public sealed class OpenShopButton : UIButton
{
    private const int HoursToNextDot = 20;

    private readonly InputState _input = InputState.Current;
    private readonly IDataProperty<bool> _hasNews = DataSaveManager.Instance.GetProperty("shop_has_news", true);

    private readonly IDataProperty<DateTime> _autoNotify = DataSaveManager.Instance.GetDateTimeProperty(
        "auto_notify_time"
    );

    public required UiAnimState ShopState { get; init; }
    public required UiAnimScalable Anim { get; init; }
    public required GameObject NotyDot { get; init; }

    private static DateTime Now => Game.Current.Clock.GetUtcNow().UtcDateTime;

    protected override void OnCreate()
    {
        base.OnCreate();
        ShopShelves.Instance.Today.Renewed += ShowDot;
        CaveLoadSettings.OnAnyUnlocked += ShowDot;
        UiAnimStateMachine.StateChanged += OnStateChanged;
        ShowDot(_hasNews.Value || _autoNotify.Value < Now);
    }

    protected override void OnStart() => SpecialOfferManager.Instance?.Begun.Add(ShowDot);

    protected override void OnDestroy()
    {
        base.OnDestroy();
        ShopShelves.Instance.Today.Renewed -= ShowDot;
        CaveLoadSettings.OnAnyUnlocked -= ShowDot;
        UiAnimStateMachine.StateChanged -= OnStateChanged;
    }

    protected override void OnFrame()
    {
        if (_input.Keys.WasPressed(Key.B) && !ButtonFocus.HoldsLetters && !_input.IsTyping && Anim.IsShown)
            Button.Click();
    }

    protected override void OnClicked() => Open(null);

    /// <param name="wanted">The currency whose section to show; null to start at the top.</param>
    public void Open(CurrencyNode? wanted)
    {
        Analytics.GameEvents.StoreOpened();
        var shop = ShopPanel.Instance!;
        if (wanted is null)
        {
            shop.Sections.Scroll.Offset = default;
            ShopState.ChangeAndRegister();
        }
        else
        {
            shop.ScrollToSectionByCurrency(wanted);
        }
    }

    // Notes and links lead into the shop, too.
    private void OnStateChanged(UiAnimState? state)
    {
        if (ShopState.IsActive)
            ShowDot(false);
    }

    // Shows the dot, unless the player is in the shop and sees new wares for himself.
    private void ShowDot() => ShowDot(!ShopState.IsActive);

    private void ShowDot(bool isShown)
    {
        _hasNews.Value = isShown;
        if (isShown)
            _autoNotify.Value = Now.AddHours(HoursToNextDot);
        NotyDot.Active = isShown && HardModeController.Instance is not { PlayedTimeline: true };
    }
}

using Torvik.Conditions;
using Torvik.Economy;
using Torvik.Hero;
using Torvik.Localization;
using Torvik.Monetization;
using Torvik.Ui;

namespace Torvik.Shop;

/// <summary>
/// Shows an upgrade and sells its next level, for its price or for a film, that is a video advertisement.
/// </summary>
public sealed class UpgradeButton : UIButton
{
    /// <summary>
    /// Seconds before a click can start a film. A player who buys one level after the other must not start one with his
    /// last click, nor with the first click on the next upgrade.
    /// </summary>
    private const float SecondsBeforeFilm = 1.5f;

    private static readonly Color DisabledColor = new(.5f, .5f, .5f, 1);

    private UpgradeNode _node = null!;
    private double _lastAffordable = double.NegativeInfinity;

    public enum Look
    {
        Affordable,

        /// <summary>The price is too high, but a film pays for it.</summary>
        ForAd,
        Disabled,
    }

    [Authored]
    public required UpgradeNode UpgradeNode
    {
        get => _node;
        set => ChangeNode(value);
    }

    public required Label PriceText { get; init; }
    public Label? NameText { get; init; }
    public Label? LevelText { get; init; }

    /// <summary>The text of what a click does: upgrade, or upgrade by a film.</summary>
    public Label? ActionText { get; init; }

    /// <summary>The value of the present level.</summary>
    public Label? ValueText { get; init; }

    /// <summary>The value of the next level.</summary>
    public Label? NextValueText { get; init; }

    /// <summary>True while nothing is sold here, because something else comes first; null for never.</summary>
    public Func<bool>? Waits { get; set; }

    /// <summary>
    /// The value that the player has of the same from elsewhere; it is added to the values that are shown.
    /// </summary>
    public Func<int>? OwnValue { get; init; }
    public Image? Icon { get; init; }

    /// <summary>The ground of the button.</summary>
    public required Image Background { get; init; }
    public required Sprite EnabledBackground { get; init; }

    /// <summary>The ground instead of that while <see cref="UpgradeGoldenVersion"/> is on.</summary>
    public Sprite? EnabledGoldenBackground { get; init; }
    public BoolRemoteValue UpgradeGoldenVersion { get; init; } = new("");
    public required Sprite DisabledBackground { get; init; }

    /// <summary>The ground while a film would pay, so that players don't take that for the price.</summary>
    public required Sprite AdBackground { get; init; }

    /// <summary>Images in the upgrade's own colour while a level can be bought, otherwise grey.</summary>
    public Image[] ThemeColorImages { get; init; } = [];

    /// <summary>Shown while the level can be bought.</summary>
    public GameObject? Highlight { get; init; }

    /// <summary>Shows how much of the price is in the purse, if it isn't all of it.</summary>
    public GameObject? Savings { get; init; }
    public Image? SavingsBar { get; init; }
    public Label? SavingsText { get; init; }

    public event Action<UpgradeNode>? NodeChanged;

    /// <summary>Raised when a level was bought here.</summary>
    public event Action? Bought;

    [Runtime]
    public Look CurrentLook { get; private set; } = Look.Disabled;

    private bool IsWaiting => Waits?.Invoke() == true;

    private bool CanBuy => _node.CanAfford && !IsWaiting;

    private bool HasFilm => !IsWaiting && _node.VideoAdConfig is { IsAvailable: true, IsFree: false };

    public void ChangeNode(UpgradeNode node)
    {
        if (_node == node)
            return;

        var isBound = IsActive && _node != null;
        if (isBound)
            Unbind();
        _node = node;
        NodeChanged?.Invoke(node);
        if (IsActive)
            Bind();
    }

    public void Redraw()
    {
        if (CurrentLook == Look.Affordable)
            _lastAffordable = Time.RealNow;
        CurrentLook =
            CanBuy ? Look.Affordable
            : HasFilm ? Look.ForAd
            : Look.Disabled;
        var isForSale = CurrentLook != Look.Disabled;
        Button.IsInteractable = isForSale;
        Background.Sprite = CurrentLook switch
        {
            Look.Affordable => UpgradeGoldenVersion.Value
                ? EnabledGoldenBackground ?? EnabledBackground
                : EnabledBackground,
            Look.ForAd => AdBackground,
            _ => DisabledBackground,
        };
        PriceText.Text =
            // If the purse could pay the price, showing it would look like a mistake.
            IsWaiting ? "<sprite name=lock>"
            : CurrentLook == Look.ForAd ? LocalizationController.GetString("free")
            : _node.FormattedPrice;
        Write(NameText, _node.DisplayName);
        Write(LevelText, $"{LocalizationController.GetString("level", "Level")} {_node.Level}");
        var own = OwnValue?.Invoke() ?? 0;
        Write(ValueText, (own + (int)_node.Value).Written());
        Write(NextValueText, (own + (int)_node.NextValue).Written());
        var action = LocalizationController.GetString("upgrade");
        if (CurrentLook == Look.ForAd && _node.VideoAdConfig!.HasFilm)
            // A person who examines the game for a store must see that the button is about a film.
            action = AdsConfig.Instance.ReviewMode ? "video_ad" : $"{action}<sprite name=video>";
        Write(ActionText, action);
        UIUtils.ColorImages(ThemeColorImages, isForSale ? _node.ThemeColor : DisabledColor);
        if (Icon.Exists())
            Icon.Sprite = Canvases.Current.Icons?.Find(_node.Icon);
        if (Highlight.Exists())
            Highlight.Active = CurrentLook == Look.Affordable;
        RedrawSavings();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        Bind();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        Unbind();
    }

    /// <summary>Redraws the button now and then: a film may become available while the window is open.</summary>
    protected override void OnFrame()
    {
        if (CurrentLook == Look.Disabled && HasFilm)
            Redraw();
    }

    protected override void OnClicked()
    {
        base.OnClicked();
        if (CanBuy)
        {
            Report(_node.PriceCurrency.Id);
            _node.BuyLevel();
            Bought?.Invoke();
        }
        else if (CurrentLook == Look.ForAd && Time.RealNow - _lastAffordable > SecondsBeforeFilm)
        {
            Analytics.AdsAnalytics.Reward.SetReward(_node.AnalyticsID, 1);
            _node.VideoAdConfig!.Show(displayed: null, BuyForAd, failed: Redraw);
        }
    }

    private static void Write(Label? label, string text)
    {
        if (label.Exists())
            label.Text = text;
    }

    /// <summary>Reports a purchase, with the levels before it.</summary>
    /// <param name="payment">The currency that pays, or "ad".</param>
    private void Report(string payment)
    {
        var player = PlayerFacade.Instance;
        Analytics.GameEvents.Smith(
            payment,
            _node.AnalyticsID,
            player?.PickaxeUpgrade.Level ?? 0,
            player?.WeaponUpgrade.Level ?? 0
        );
    }

    private void BuyForAd()
    {
        Report("ad");
        _node.BuyLevelForFree();
        Bought?.Invoke();
    }

    private void RedrawSavings()
    {
        var isShort = !_node.CanAfford;
        if (Savings.Exists())
            Savings.Active = isShort;
        if (!isShort)
            return;

        var owned = Math.Max(0, _node.PriceCurrency.Value);
        if (SavingsBar.Exists())
            SavingsBar.Amount = owned / (float)_node.Price;
        var currency = _node.PriceCurrency;
        Write(SavingsText, $"{currency.ToDisplay(owned).Written()}/{currency.ToDisplay(_node.Price).Written()}");
    }

    private void Bind()
    {
        _node.LevelChanged += Redraw;
        _node.PriceCurrency.Changed += Redraw;
        LocalizationController.LanguageChanged += Redraw;
        // A film for one upgrade can be the last for all upgrades.
        Condition.Changed += Redraw;
        Redraw();
    }

    private void Unbind()
    {
        _node.LevelChanged -= Redraw;
        _node.PriceCurrency.Changed -= Redraw;
        LocalizationController.LanguageChanged -= Redraw;
        Condition.Changed -= Redraw;
    }

    private void Redraw(CurrencyNode currency) => Redraw();
}

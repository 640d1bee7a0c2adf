using Oskel;
using Torvik.Commentary;
using Torvik.Economy;
using Torvik.Guidance;
using Torvik.Hero;
using Torvik.Items;
using Torvik.Localization;
using Torvik.Ui;

namespace Torvik.Town;

/// <summary>The screen of the stall: the value of the ore on the player's back, and the buttons that sell it.</summary>
public sealed class ShopView : UIPanel
{
    private const int RowsInOneColumn = 4;

    private static readonly PerGame<ShopController?> Active = new();

    private readonly List<OreSum> _sums = [];

    /// <summary>The counter at which the player has stood last.</summary>
    public static ShopController? ActiveShopController
    {
        get => Active.Value.OrNull();
        set => Active.Value = value;
    }

    public required UIButton SellButton { get; init; }
    public required Label MoneyText { get; init; }

    /// <summary>The ground of the sell button, and its two looks.</summary>
    public required Image SellGround { get; init; }
    public required Sprite EnabledGround { get; init; }
    public required Sprite DisabledGround { get; init; }

    /// <summary>The ground of the other button while it can be pressed.</summary>
    public required Sprite AdGround { get; init; }

    /// <summary>The button that sells for more after a film; hidden while there is none.</summary>
    public required UIButton AdSellButton { get; init; }
    public required Label AdMoneyText { get; init; }
    public required Label AdSellText { get; init; }

    /// <summary>
    /// The rows, one for each kind of ore. If there are more kinds, the others are sold without a row.
    /// </summary>
    public required ShopOreDisplay[] OreDisplays { get; init; }

    /// <summary>The group of the rows; if there are few, they get its whole width.</summary>
    public required Group OreGrid { get; init; }

    /// <summary>A hint instead of the rows while there is nothing to sell.</summary>
    public GameObject? EmptyHint { get; init; }
    public required GameObject ExitButton { get; init; }

    /// <summary>A hint that points at the sell button until the first sale.</summary>
    public required GameObject SellHint { get; init; }
    public OskelSoundSourceCompatibilityWrapper? SellSoundCoins { get; set; }

    /// <summary>
    /// True if the player has never sold anything, but carries ore: he is not to leave without coins.
    /// </summary>
    public static bool IsFirstSale => FirstTrip.IsAhead && PlayerFacade.Instance is { Backpack.IsEmpty: false };

    public void Redraw()
    {
        SellHint.Active = IsFirstSale;
        ExitButton.Active = !IsFirstSale;
        var shop = ActiveShopController;
        shop?.RefreshPrices();
        var canSell = shop is { CanSell: true };
        SellButton.Need<Button>().IsInteractable = canSell;
        SellGround.Sprite = canSell ? EnabledGround : DisabledGround;
        AdSellButton.Need<Button>().IsInteractable = canSell;
        AdSellButton.Need<Image>().Sprite = canSell ? AdGround : DisabledGround;
        SellButton.GameObject.Active = shop is not { IsAdFree: true };
        AdSellButton.GameObject.Active = shop is { IsAdFree: true } or { IsVideoAdAvailable: true };
        if (shop.Exists())
        {
            MoneyText.Text = shop.SellCurrency.GetFormattedString(shop.NormalPrice);
            AdMoneyText.Text = shop.SellCurrency.GetFormattedString(shop.AdPrice);
            var sell = LocalizationController.GetString("sell", "SELL");
            AdSellText.Text = shop.IsAdFree
                ? sell
                : string.Create(
                    NumberText.Format,
                    $"{sell} x{shop.AdSellMultiplier}{(shop.HasFilm ? "<sprite name=video>" : "")}"
                );
        }
        DrawDisplays();
    }

    public void DrawDisplays()
    {
        _sums.Clear();
        PlayerFacade.Instance?.Backpack.GetInfo(_sums);
        var columns = _sums.Count <= RowsInOneColumn ? 1 : 2;
        for (var index = 0; index < OreDisplays.Length; index++)
        {
            if (index < _sums.Count)
                OreDisplays[index].Show(_sums[index], PlayerFacade.Instance!.Coins, isNarrow: columns > 1);
            else
                OreDisplays[index].GameObject.Active = false;
        }
        OreGrid.Columns = columns;
        OreGrid.Cell = new Vector2((OreGrid.Rect.Size.X - (columns + 1) * OreGrid.Gap) / columns, OreGrid.Cell.Y);
        if (EmptyHint.Exists())
            EmptyHint.Active = _sums.Count == 0;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        SellButton.Clicked += OnNormalSellClicked;
        AdSellButton.Clicked += OnAdSellClicked;
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        SellButton.Clicked -= OnNormalSellClicked;
        AdSellButton.Clicked -= OnAdSellClicked;
    }

    protected override void OnAnimShow()
    {
        base.OnAnimShow();
        Redraw();
        VoiceEvents.Instance?.EnterShop();
    }

    protected override void OnAnimHide()
    {
        base.OnAnimHide();
        VoiceEvents.Instance?.ExitShop();
    }

    private void OnNormalSellClicked() => Finish(ActiveShopController?.NormalSell(SellButton.Rect.Middle) ?? false);

    private void OnAdSellClicked()
    {
        AdSellButton.Need<Button>().IsInteractable = SellButton.Need<Button>().IsInteractable = false;
        ActiveShopController?.AdSell(AdSellButton.Rect.Middle, Finish);
    }

    private void Finish(bool isSold)
    {
        Redraw();
        if (isSold)
            SellSoundCoins.OrNull()?.PlaySound();
    }
}

/// <summary>One kind of ore in the shop: how much of it there is and what it is worth.</summary>
public sealed class ShopOreDisplay : Component
{
    public required Image Icon { get; init; }
    public required Label TextPer1 { get; init; }
    public required Label TextPerAll { get; init; }
    public required Label TextOreCount { get; init; }

    /// <summary>The animation of the row, which plays whenever the screen is drawn anew.</summary>
    public required UiAnimScalable Anim { get; init; }

    /// <summary>Places the numbers; true if the row has only half the width.</summary>
    public required Action<bool> Arrange { get; init; }

    internal void Show(OreSum sum, CurrencyNode coins, bool isNarrow)
    {
        Anim.Show();
        Arrange(isNarrow);
        Icon.Sprite = Canvases.Current.Icons?.Find(sum.Piece.Icon);
        TextPer1.Text = coins.GetFormattedString(sum.Piece.Price);
        TextPerAll.Text = coins.GetFormattedString(sum.Price);
        TextOreCount.Text = $"x{sum.Count}";
    }
}

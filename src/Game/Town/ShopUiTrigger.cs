using Torvik.Economy;
using Torvik.StandingStill;

namespace Torvik.Town;

/// <summary>Says what happens when the player stands at the counter.</summary>
public sealed class ShopUiTrigger : Component
{
    private UiTrigger _uiTrigger = null!;

    public enum Mode
    {
        /// <summary>The trigger opens the shop's screen, which then sells at this counter.</summary>
        OpenUI = 0,

        /// <summary>Everything is sold at once, without a screen.</summary>
        AutoSell = 1,
    }

    public required ShopController ShopController { get; set; }
    public Mode SellMode { get; set; }

    protected override void OnCreate() => _uiTrigger = Need<UiTrigger>();

    protected override void OnEnable() => _uiTrigger.OnSelected.Add(OnSelected);

    protected override void OnDisable() => _uiTrigger.OnSelected.Remove(OnSelected);

    private void OnSelected()
    {
        if (SellMode == Mode.AutoSell)
            ShopController.NormalSell(CurrencyAnimator.ScreenPoint(ShopController.Transform.Position));
        else
            ShopView.ActiveShopController = ShopController;
    }
}

using Torvik.Economy;
using Torvik.Hero;

namespace Torvik.StandingStill;

/// <summary>What a <see cref="UiTriggerTransaction"/> sells.</summary>
public interface IUiTriggerOffer
{
    /// <summary>False if the player has no use for it. Then he doesn't pay.</summary>
    bool IsUseful(PlayerFacade player);

    void Use(PlayerFacade player);
}

/// <summary>Sells the offer beside it to a player who opens the trigger beside it.</summary>
public sealed class UiTriggerTransaction : Component
{
    private IUiTriggerOffer _offer = null!;
    private UiTrigger _trigger = null!;

    public required CurrencyNode CurrencyNode { get; set; }
    public int Price { get; set; } = 100;

    /// <summary>The price tag.</summary>
    public Label? PriceText { get; set; }

    public Signal OnBought { get; } = [];

    public bool CanAfford => CurrencyNode.CanAfford(Price);

    public void Buy()
    {
        if (!CanAfford || PlayerFacade.Instance is not { } player || !_offer.IsUseful(player))
            return;

        DataSaveManager.Instance.Together(() =>
        {
            _offer.Use(player);
            CurrencyNode.Subtract(Price);
        });
        OnBought.Raise();
    }

    protected override void OnCreate()
    {
        _offer = Need<IUiTriggerOffer>();
        _trigger = Need<UiTrigger>();
    }

    protected override void OnEnable()
    {
        CurrencyNode.Changed += RedrawPriceText;
        _trigger.OnSelected.Add(Buy);
        RedrawPriceText(CurrencyNode);
    }

    protected override void OnDisable()
    {
        CurrencyNode.Changed -= RedrawPriceText;
        _trigger.OnSelected.Remove(Buy);
    }

    private void RedrawPriceText(CurrencyNode currency)
    {
        if (!PriceText.Exists())
            return;

        PriceText.Text = currency.GetFormattedString(Price);
        PriceText.Color = CanAfford ? Color.White : Color.Hex(0xFF0000);
    }
}

/// <summary>Gives the player his full health again.</summary>
public sealed class UiTriggerHealOffer : Component, IUiTriggerOffer
{
    public bool IsUseful(PlayerFacade player) => !player.Health.IsFull;

    public void Use(PlayerFacade player) => player.Health.HealFully();
}

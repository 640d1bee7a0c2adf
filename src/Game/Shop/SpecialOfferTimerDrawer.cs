namespace Torvik.Shop;

/// <summary>Shows something while a special offer runs, such as a button for it, and the time that is left.</summary>
public sealed class SpecialOfferTimerDrawer : Component
{
    private const float SecondsBetweenLooks = 0.5f;

    /// <inheritdoc cref="OpenSpecialOfferButton.SpecialOffer"/>
    public SpecialOfferIAP? SpecialOffer { get; init; }

    public required GameObject Shown { get; init; }
    public IReadOnlyList<Label> TimerTexts { get; init; } = [];

    /// <summary>An image that shows the icon of the offer.</summary>
    public Image? Icon { get; init; }

    protected override void OnEnable()
    {
        Draw();
        Every(SecondsBetweenLooks, Draw, real: true);
    }

    private void Draw()
    {
        var offer = SpecialOffer ?? SpecialOfferManager.Instance?.CurrentOffer;
        var time = offer?.TimeLeft ?? "";
        Shown.Active = time.Length > 0;
        if (Shown.Active)
            Icon.OrNull()?.Sprite = Canvases.Current.Icons?.Find(offer!.Product.Icon);
        foreach (var text in TimerTexts)
            text.Text = time;
    }
}

namespace Torvik.Shop;

/// <summary>Shows something while a special offer runs, such as the way to it, and how long that is.</summary>
public sealed class SpecialOfferTimerDrawer : Component
{
    private const float SecondsBetweenLooks = 0.5f;

    /// <inheritdoc cref="OpenSpecialOfferButton.SpecialOffer"/>
    public SpecialOfferIAP? SpecialOffer { get; init; }

    public required GameObject Shown { get; init; }
    public IReadOnlyList<Label> TimerTexts { get; init; } = [];

    /// <summary>Has the picture of the offer then.</summary>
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

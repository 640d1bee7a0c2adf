namespace Torvik.Shop.Purchases;

/// <summary>
/// Shows one object where the game sells things for money, and another one where it doesn't. Either may be missing.
/// </summary>
public sealed class PurchasingSupportedEnabler : Component
{
    public GameObject? SupportedContent { get; init; }
    public GameObject? NotSupportedContent { get; init; }

    protected override void OnCreate()
    {
        var isOpen = PurchasingController.Instance.IsOpen;
        SupportedContent.OrNull()?.Active = isOpen;
        NotSupportedContent.OrNull()?.Active = !isOpen;
    }
}

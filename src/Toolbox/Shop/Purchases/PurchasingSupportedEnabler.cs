namespace Torvik.Shop.Purchases;

/// <summary>Shows one thing where the game sells something for money, and another where it doesn't; each may be missing.</summary>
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

namespace Torvik.Purchases;

/// <summary>Shows one thing where the game sells something for money, and another where it doesn't.</summary>
public sealed class PurchasingSupportedEnabler : Component
{
    public required GameObject SupportedContent { get; init; }
    public required GameObject NotSupportedContent { get; init; }

    protected override void OnCreate()
    {
        base.OnCreate();
        SupportedContent.Active = PurchasingController.Instance.IsOpen;
        NotSupportedContent.Active = !SupportedContent.Active;
    }
}

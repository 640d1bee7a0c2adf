using Torvik.Ui;

namespace Torvik.Shop.Purchases;

/// <summary>
/// Asks the store again for what the player owns. The game does that by itself. So the button hides when its scene
/// begins, until somebody shows it. It has to be active in the scene.
/// </summary>
public sealed class ButtonRestorePurchasing : UIButton
{
    /// <summary>Objects that are hidden with the button, such as its caption.</summary>
    public IReadOnlyList<GameObject> RelatedObjects { get; init; } = [];

    public Signal OnRestored { get; init; } = [];

    protected override void OnCreate()
    {
        base.OnCreate();
        GameObject.Active = false;
        foreach (var related in RelatedObjects)
            related.Active = false;
    }

    protected override void OnClicked()
    {
        base.OnClicked();
        PurchasingController.Instance.RestoreIAPs(OnRestored.Raise);
    }
}

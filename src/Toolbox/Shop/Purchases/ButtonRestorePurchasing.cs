using Torvik.Ui;

namespace Torvik.Shop.Purchases;

/// <summary>
/// Lets the store tell again what the player owns. The game asks for that by itself, so the button hides when its scene begins,
/// until somebody shows it. Author it active.
/// </summary>
public sealed class ButtonRestorePurchasing : UIButton
{
    /// <summary>Hidden with it, such as its caption.</summary>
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

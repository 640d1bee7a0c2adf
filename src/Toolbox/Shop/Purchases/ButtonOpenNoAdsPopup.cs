/*
 * Keeps its object active only while the condition is unmet, judged at creation and again at each
 * change until destruction.
 */
using Torvik.Monetization;
using Torvik.Ui;

namespace Torvik.Shop.Purchases;

/// <summary>Offers a game without advertisements to players who still have some.</summary>
public sealed class ButtonOpenNoAdsPopup : UIButton
{
    public NoAdsCondition? NoAdsCondition { get; init; }

    protected override void OnCreate()
    {
        base.OnCreate();
        NoAdsCondition?.ValueChanged += Redraw;
        Redraw();
    }

    protected override void OnDestroy()
    {
        NoAdsCondition?.ValueChanged -= Redraw;
        base.OnDestroy();
    }

    protected override void OnClicked()
    {
        base.OnClicked();
        NoAdsPopup.Show(dismissed: null);
    }

    /// <summary>
    /// A missing condition doesn't match the pattern either, so the button then stays visible.
    /// </summary>
    private void Redraw() => GameObject.Active = NoAdsCondition is not { IsMet: true };
}

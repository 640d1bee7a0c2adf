using Condition = Torvik.Conditions.Condition;

namespace Torvik.Ui;

/// <summary>Sells a game without advertisements, and goes by itself once the player has it.</summary>
public sealed class NoAdsPopup : Window
{
    public required Condition IsNoAdsBought { get; init; }

    protected override void OnFrame()
    {
        if (UIAnimation.IsShowed && IsNoAdsBought.IsMet)
            Hide();
    }
}

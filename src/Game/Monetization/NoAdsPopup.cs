using Torvik.Ui;

namespace Torvik.Monetization;

/// <summary>Sells the game without advertisements, and closes by itself once the player has it.</summary>
public sealed class NoAdsPopup : Window
{
    private static readonly PerGame<Action?> Dismissed = new();

    public required Button CloseButton { get; init; }

    /// <param name="dismissed">Called when the player has closed it without buying.</param>
    public static void Show(Action? dismissed)
    {
        Dismissed.Value = dismissed;
        WindowsManager.Generic.NoAds.Show();
    }

    protected override void Init() => CloseButton.Clicked.Add(Dismiss);

    /// <summary>
    /// Moves the window behind all others: the store and its messages lie over it while the player buys.
    /// </summary>
    protected override void OnShow() => Transform.Index = 0;

    protected override void OnFrame()
    {
        if (UIAnimation.IsShowed && AdsConfig.Instance.IsNoAdsBought)
            Hide();
    }

    private void Dismiss()
    {
        Hide();
        var dismissed = Dismissed.Value;
        Dismissed.Value = null;
        dismissed?.Invoke();
    }
}

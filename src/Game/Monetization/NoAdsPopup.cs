using Torvik.Ui;

namespace Torvik.Monetization;

/// <summary>Sells a game without advertisements, and goes by itself once the player has it.</summary>
public sealed class NoAdsPopup : Window
{
    private static readonly PerGame<Action?> Dismissed = new();

    public required Button CloseButton { get; init; }

    /// <param name="dismissed">The player has closed it without buying.</param>
    public static void Show(Action? dismissed)
    {
        Dismissed.Value = dismissed;
        WindowsManager.Generic.NoAds.Show();
    }

    protected override void Init() => CloseButton.Clicked.Add(Dismiss);

    /// <summary>Whoever buys waits for the store over it, and reads there what has become of his money.</summary>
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

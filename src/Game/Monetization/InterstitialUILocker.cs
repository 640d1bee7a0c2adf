namespace Torvik.Monetization;

/// <summary>Keeps fingers off the game from the moment at which an advertisement over the whole screen is on its way.</summary>
public sealed class InterstitialUILocker : Component
{
    /// <summary>Covers the screen.</summary>
    public required CanvasGroup CanvasGroup { get; init; }

    protected override void OnCreate() => AdsConfig.Instance.InterstitialState = InterstitialShowState.Hidden;

    protected override void OnFrame() =>
        CanvasGroup.TakesPointer = AdsConfig.Instance.InterstitialState != InterstitialShowState.Hidden;
}

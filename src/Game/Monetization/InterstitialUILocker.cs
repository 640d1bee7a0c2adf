namespace Torvik.Monetization;

/// <summary>Blocks all input from the moment at which an advertisement over the whole screen is on its way.</summary>
public sealed class InterstitialUILocker : Component
{
    /// <summary>The group that covers the screen.</summary>
    public required CanvasGroup CanvasGroup { get; init; }

    protected override void OnCreate() => AdsConfig.Instance.InterstitialState = InterstitialShowState.Hidden;

    protected override void OnFrame() =>
        CanvasGroup.TakesPointer = AdsConfig.Instance.InterstitialState != InterstitialShowState.Hidden;
}

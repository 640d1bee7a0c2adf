namespace Torvik.Monetization;

public enum InterstitialShowState
{
    Hidden,

    /// <summary>Decided, and on its way.</summary>
    WillShow,
    Showing,
}

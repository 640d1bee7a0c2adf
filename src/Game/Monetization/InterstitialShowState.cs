namespace Torvik.Monetization;

public enum InterstitialShowState
{
    Hidden,

    /// <summary>It was decided, and comes in a moment.</summary>
    WillShow,
    Showing,
}

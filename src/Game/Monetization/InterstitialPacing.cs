namespace Torvik.Monetization;

/// <summary>
/// Decides how often advertisements may interrupt the game: after some requests, and after some time.
/// </summary>
/// <param name="secondsBetween">Seconds from one to the next, unless the remote configuration says otherwise.</param>
public sealed class InterstitialPacing(float secondsBetween = 60)
{
    private readonly FloatRemoteValue _secondsBetween = new("INTERSTITIAL_MIN_TIME_INTERVAL", secondsBetween);
    private readonly FloatRemoteValue _secondsAfterReset = new("TIME_TO_INTERSTITIAL_AFTER_RESET", secondsBetween);
    private readonly IntRemoteValue _requestsBetween = new("INTERSTITIAL_FREQUENCY_INTERVAL", 2);
    private readonly StringRemoteValue _dependency = new("Interstitial_ad_interval_dependency");
    private readonly StringRemoteValue _studioDependency = new("INTERSTITIAL_AD_INTERVAL_DEPENDENCY");

    /// <summary>
    /// Seconds before the first one in the player's life, and before the first of a run; negative for the usual time
    /// between two.
    /// </summary>
    private readonly FloatRemoteValue _secondsToFirst = new("INTERSTITIAL_TIME_TO_FIRST", -1);
    private readonly FloatRemoteValue _secondsToFirstInSession = new("INTERSTITIAL_TIME_TO_FIRST_IN_SESSION", -1);

    private int _requests;
    private double _nextTime;

    /// <summary>
    /// True if one of both rules is enough, as long as both are in force. The studio's other games number this option
    /// differently.
    /// </summary>
    private bool IsEitherEnough =>
        _dependency.Value.Length > 0
            ? _dependency.Value is "or" or "0"
            : _studioDependency.Value.ToLowerInvariant() is "or" or "1";

    /// <summary>Begins a run of the game, with a pause so that the player can arrive.</summary>
    /// <param name="knowsThem">True if the player has ever seen an interstitial.</param>
    public void Begin(bool knowsThem)
    {
        var first = knowsThem ? _secondsToFirstInSession.Value : _secondsToFirst.Value;
        _nextTime = Time.RealNow + (first >= 0 ? first : _secondsBetween.Value);
    }

    public void Restart(float additionalSeconds)
    {
        _nextTime = Time.RealNow + _secondsAfterReset.Value + additionalSeconds;
        _requests = 0;
    }

    /// <summary>Counts a request and says whether an advertisement is due.</summary>
    public bool IsDue()
    {
        var hasRequests = CountRequest();
        var hasTime = _secondsBetween.Value == 0 || Time.RealNow > _nextTime;
        return _secondsBetween.Value != 0 && _requestsBetween.Value != 0 && IsEitherEnough
            ? hasRequests || hasTime
            : hasRequests && hasTime;
    }

    private bool CountRequest()
    {
        _requests++;
        if (_requestsBetween.Value != 0 && _requests < _requestsBetween.Value)
            return false;

        _requests = 0;
        return true;
    }
}

namespace Torvik.Monetization;

/// <summary>How rarely advertisements come between the player and the game: after some requests, and after some time.</summary>
/// <param name="secondsBetween">From one to the next, unless the remote configuration says otherwise.</param>
public sealed class InterstitialPacing(float secondsBetween = 60)
{
    private readonly FloatRemoteValue _secondsBetween = new("INTERSTITIAL_MIN_TIME_INTERVAL", secondsBetween);
    private readonly FloatRemoteValue _secondsAfterReset = new("TIME_TO_INTERSTITIAL_AFTER_RESET", secondsBetween);
    private readonly IntRemoteValue _requestsBetween = new("INTERSTITIAL_FREQUENCY_INTERVAL", 2);
    private readonly StringRemoteValue _dependency = new("Interstitial_ad_interval_dependency", "and");

    private int _requests;
    private double _nextTime;

    /// <summary>Either rule is enough, as long as both are in force.</summary>
    private bool IsEitherEnough => _dependency.Value is "or" or "0";

    /// <summary>Lets the player arrive first.</summary>
    public void Begin() => _nextTime = Time.RealNow + _secondsBetween.Value;

    public void Restart(float additionalSeconds)
    {
        _nextTime = Time.RealNow + _secondsAfterReset.Value + additionalSeconds;
        _requests = 0;
    }

    /// <summary>Counts a request and answers it.</summary>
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

using Torvik.Conditions;

namespace Torvik.Monetization;

/// <summary>
/// A condition that isn't met for a while after each use. The remote configuration says for how long, if at all.
/// </summary>
public sealed class RemoteTimedCondition : TimedConditionBase
{
    public IntRemoteValue Seconds { get; set; } = new("time_to_restore", 43200);

    /// <summary>
    /// False for no pause. If nobody can pay with a film, there is a pause in any case: then it is the price.
    /// </summary>
    public bool UseTimeToRestore { get; set; } = true;

    public override int TimeToRestore =>
        UseTimeToRestore || AdsConfig.Instance.IsRewardedVideosDisabled ? Seconds.Value : 0;
}

using Torvik.Conditions;

namespace Torvik.Monetization;

/// <summary>Waits as long after each use as the remote configuration says, or not at all.</summary>
public sealed class RemoteTimedCondition : TimedConditionBase
{
    public IntRemoteValue Seconds { get; set; } = new("time_to_restore", 43200);

    /// <summary>Whether there is a wait at all. Where nobody can pay with a film, the wait is the price in any case.</summary>
    public bool UseTimeToRestore { get; set; } = true;

    public override int TimeToRestore =>
        UseTimeToRestore || AdsConfig.Instance.IsRewardedVideosDisabled ? Seconds.Value : 0;
}

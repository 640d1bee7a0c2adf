namespace Torvik.Conditions;

/// <summary>Waits as long after each use as the remote configuration says, or not at all.</summary>
public sealed class RemoteTimedCondition : TimedConditionBase
{
    public IntRemoteValue Seconds { get; set; } = new("time_to_restore", 43200);

    /// <summary>Whether there is a wait at all.</summary>
    public bool UseTimeToRestore { get; set; } = true;

    /// <summary>Where nobody pays with a film, the wait is the price.</summary>
    public Condition? RewardedVideosDisabled { get; set; }

    public override int TimeToRestore =>
        UseTimeToRestore || RewardedVideosDisabled is { IsMet: true } ? Seconds.Value : 0;
}

namespace Torvik.Conditions;

/// <summary>A condition that isn't met for a fixed time after each use.</summary>
public sealed class TimedCondition : TimedConditionBase
{
    public int Seconds { get; set; } = 43200;

    public override int TimeToRestore => Seconds;
}

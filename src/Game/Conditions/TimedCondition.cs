namespace Torvik.Conditions;

/// <summary>Waits as long after each use as its author says.</summary>
public sealed class TimedCondition : TimedConditionBase
{
    public int Seconds { get; set; } = 43200;

    public override int TimeToRestore => Seconds;
}

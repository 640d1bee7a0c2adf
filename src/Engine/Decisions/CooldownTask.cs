namespace Engine;

/// <summary>Lets its child rest after each run. During the rest the task fails.</summary>
public sealed class CooldownTask : DecoratorTask
{
    private double _readyAt;

    /// <summary>Seconds of game time for which it rests.</summary>
    public Shared<float> Seconds { get; set; } = 2;

    /// <summary>If set, each rest is drawn between this and <see cref="Seconds"/>; null is always the same.</summary>
    public Shared<float>? UpTo { get; set; }

    /// <summary>True if the task itself goes on during the rest, and only then tells how its child has ended.</summary>
    public bool HoldsResult { get; set; }

    protected override bool MayRun => HoldsResult ? !HasEndedChild || !IsReady : !HasEndedChild && IsReady;
    protected override int ChildToRun => HasEndedChild ? -1 : 0;
    protected override TaskResult ResultWithoutChild => TaskResult.Failure;

    private bool IsReady => Time.Now >= _readyAt;

    protected override void OnChildEnded(int child, TaskResult result) =>
        _readyAt = Time.Now + (UpTo is null ? Seconds.Value : Dice.Range(Seconds.Value, UpTo.Value));
}

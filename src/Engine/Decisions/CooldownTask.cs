namespace Engine;

/// <summary>Lets its child rest after each run: whoever comes too early fails.</summary>
public sealed class CooldownTask : DecoratorTask
{
    private double _readyAt;

    /// <summary>Of game time.</summary>
    public Shared<float> Seconds { get; set; } = 2;

    /// <summary>Each rest is drawn between the two; null is always the same.</summary>
    public Shared<float>? UpTo { get; set; }

    /// <summary>Rests itself instead, and only then tells how its child has ended.</summary>
    public bool HoldsResult { get; set; }

    protected override bool MayRun => HoldsResult ? !HasEndedChild || !IsReady : !HasEndedChild && IsReady;
    protected override int ChildToRun => HasEndedChild ? -1 : 0;
    protected override TaskResult ResultWithoutChild => TaskResult.Failure;

    private bool IsReady => Time.Now >= _readyAt;

    protected override void OnChildEnded(int child, TaskResult result) =>
        _readyAt = Time.Now + (UpTo is null ? Seconds.Value : Dice.Range(Seconds.Value, UpTo.Value));
}

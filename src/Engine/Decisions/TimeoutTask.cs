namespace Engine;

/// <summary>Interrupts its child when that takes longer than some seconds of game time, and fails.</summary>
public sealed class TimeoutTask : DecoratorTask
{
    private double _end;

    public Shared<float> Seconds { get; set; } = 1;

    protected override bool MayRun => !HasEndedChild;

    protected override void OnStart() => _end = Time.Now + Seconds.Value;

    protected override TaskResult OnUpdate() => Time.Now > _end ? TaskResult.Failure : base.OnUpdate();

    protected override void OnEnd() => InterruptChildren();
}

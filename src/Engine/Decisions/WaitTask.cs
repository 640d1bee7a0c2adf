namespace Engine;

/// <summary>Succeeds after some seconds of game time.</summary>
public sealed class WaitTask : ActionTask
{
    private double _end;

    public Shared<float> Seconds { get; set; } = 1;

    /// <summary>If set, each wait is drawn between the two; null is always the same.</summary>
    public Shared<float>? UpTo { get; set; }

    protected override void OnStart() =>
        _end = Time.Now + (UpTo is null ? Seconds.Value : Dice.Range(Seconds.Value, UpTo.Value));

    protected override TaskResult OnUpdate() => Time.Now < _end ? TaskResult.Running : TaskResult.Success;
}

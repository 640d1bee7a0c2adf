namespace Engine;

/// <summary>Succeeds after some seconds of game time.</summary>
public sealed class WaitTask : ActionTask
{
    private double _end;

    public Shared<float> Seconds { get; set; } = 1;

    protected override void OnStart() => _end = Time.Now + Seconds.Value;

    protected override TaskResult OnUpdate() => Time.Now < _end ? TaskResult.Running : TaskResult.Success;
}

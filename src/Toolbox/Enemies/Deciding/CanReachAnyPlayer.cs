namespace Torvik.Enemies.Deciding;

/// <summary>
/// Whether an enemy has a way to anybody whom it sees. It looks for ways only now and then, so with
/// <see cref="CompositeTask.Aborts"/> it can be asked in every frame.
/// </summary>
public sealed class CanReachAnyPlayer : ConditionTask
{
    private readonly Pulse _look = new(.15f, .2f);
    private Enemy _self = null!;
    private bool _isAnyReachable;

    protected override void OnWake() => _self = Need<Enemy>();

    protected override TaskResult OnUpdate()
    {
        if (_look.Beats(out _))
            _isAnyReachable = IsAnyReachable();
        return _isAnyReachable ? TaskResult.Success : TaskResult.Failure;
    }

    private bool IsAnyReachable()
    {
        foreach (var seen in _self.Detector.AllDetected)
            if (_self.CanReachTarget(seen.GameObject.Transform))
                return true;
        return false;
    }
}

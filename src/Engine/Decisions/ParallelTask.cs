namespace Engine;

/// <summary>
/// Runs all its children at once. The first that fails stops the others; it succeeds with the last one.
/// </summary>
public sealed class ParallelTask : CompositeTask
{
    private readonly List<TreeTask> _left = [];

    protected override void OnStart()
    {
        _left.Clear();
        _left.AddRange(Children);
    }

    protected override TaskResult OnUpdate()
    {
        for (var i = 0; i < _left.Count; i++)
        {
            var result = _left[i].Update();
            if (result == TaskResult.Running)
                continue;

            _left.RemoveAt(i--);
            if (result == TaskResult.Failure)
                return TaskResult.Failure;
        }
        return _left.Count > 0 ? TaskResult.Running : TaskResult.Success;
    }

    protected override void OnEnd() => InterruptChildren();
}

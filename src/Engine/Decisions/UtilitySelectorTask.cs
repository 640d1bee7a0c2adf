namespace Engine;

/// <summary>
/// Runs the child with the highest <see cref="TreeTask.Utility"/> and changes to another as soon as that one has more.
/// A child that fails is left out until the selector starts again.
/// </summary>
public sealed class UtilitySelectorTask : CompositeTask
{
    private readonly List<int> _candidates = [];
    private bool _hasSucceeded;

    protected override bool MayRun => !_hasSucceeded && _candidates.Count > 0;
    protected override int ChildToRun => FindBest();
    protected override TaskResult ResultWithoutChild => TaskResult.Failure;

    protected override void OnStart()
    {
        _hasSucceeded = false;
        _candidates.Clear();
        for (var i = 0; i < Children.Count; i++)
            _candidates.Add(i);
    }

    protected override int ChildToKeep(int running) => FindBest();

    protected override void OnChildEnded(int child, TaskResult result)
    {
        if (result == TaskResult.Success)
            _hasSucceeded = true;
        else
            _candidates.Remove(child);
    }

    private int FindBest()
    {
        var best = -1;
        var most = float.NegativeInfinity;
        foreach (var candidate in _candidates)
        {
            var utility = Children[candidate].Utility;
            if (utility <= most)
                continue;

            most = utility;
            best = candidate;
        }
        return best;
    }
}

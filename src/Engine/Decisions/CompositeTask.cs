namespace Engine;

/// <summary>A task that chooses among several.</summary>
public abstract class CompositeTask : ParentTask
{
    public TaskAborts Aborts { get; set; }

    // Only what gave the result counts: a failed sequence stays failed when one more of its conditions fails.
    internal sealed override bool HasChanged(TaskAborts aborts)
    {
        if ((Aborts & TaskAborts.Later) == 0)
            return false;

        foreach (var child in Children)
            if (child.Result == Result && child.HasChanged(TaskAborts.Own))
                return true;
        return false;
    }

    private protected sealed override bool IsOutdated(TreeTask child) => child.HasChanged(Aborts);
}

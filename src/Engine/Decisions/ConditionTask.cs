namespace Engine;

/// <summary>
/// A task that looks at something and says at once whether it is so. It changes nothing, because a composite with
/// <see cref="CompositeTask.Aborts"/> asks it again and again.
/// </summary>
public abstract class ConditionTask : TreeTask
{
    internal sealed override bool HasChanged(TaskAborts aborts)
    {
        if ((aborts & TaskAborts.Own) == 0 || Result == TaskResult.Inactive)
            return false;

        var before = Result;
        return Ask() != before;
    }
}

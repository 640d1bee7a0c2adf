using System.Collections;

namespace Engine;

/// <summary>
/// A task that runs others, one at a time. While it <see cref="MayRun"/>, a child that has ended is followed by the
/// next
/// <see cref="ChildToRun"/>; then the last one's result is its own.
/// </summary>
public abstract class ParentTask : TreeTask, IEnumerable<TreeTask>
{
    private int _running = -1;
    private TaskResult _last;

    public List<TreeTask> Children { get; } = [];
    public override float Utility => SumOfUtilities();

    protected virtual bool MayRun => true;

    /// <summary>The child that runs next. Negative while there is none: the parent then waits.</summary>
    protected virtual int ChildToRun => 0;

    /// <summary>
    /// The result of the task itself when it may not run any child and none has ended since its start.
    /// </summary>
    protected virtual TaskResult ResultWithoutChild => TaskResult.Running;

    protected bool HasEndedChild { get; private set; }

    public void Add(TreeTask child) => Children.Add(child);

    public IEnumerator<TreeTask> GetEnumerator() => Children.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    protected virtual void OnChildEnded(int child, TaskResult result) { }

    protected virtual TaskResult ResultAfterChild(TaskResult result) => result;

    /// <summary>Called when the running child was interrupted, because this one has to run instead.</summary>
    protected virtual void OnAborted(int child) { }

    /// <summary>Called in each further frame of a running child.</summary>
    /// <returns>The child that has to run instead, or the same.</returns>
    protected virtual int ChildToKeep(int running) => running;

    protected override TaskResult OnUpdate()
    {
        if (_running >= 0)
            Reconsider();
        while (_running >= 0 || MayRun)
        {
            if (_running < 0 && !TryTakeNext())
                return TaskResult.Running;

            var child = _running;
            var result = Children[child].Update();
            if (result == TaskResult.Running)
                return result;

            _last = result;
            _running = -1;
            HasEndedChild = true;
            OnChildEnded(child, result);
        }
        return HasEndedChild ? ResultAfterChild(_last) : ResultWithoutChild;
    }

    internal sealed override void Wake(TaskTree tree)
    {
        base.Wake(tree);
        foreach (var child in Children)
            child.Wake(tree);
    }

    internal sealed override void TellTreeEnd()
    {
        base.TellTreeEnd();
        foreach (var child in Children)
            child.TellTreeEnd();
    }

    internal override bool HasChanged(TaskAborts aborts)
    {
        foreach (var child in Children)
            if (child.HasChanged(aborts))
                return true;
        return false;
    }

    private protected sealed override void Begin()
    {
        _running = -1;
        HasEndedChild = false;
    }

    private protected sealed override void InterruptChildren()
    {
        _running = -1;
        foreach (var child in Children)
            child.Interrupt();
    }

    /// <summary>Whether a child that had its turn would end otherwise now.</summary>
    private protected virtual bool IsOutdated(TreeTask child) => false;

    private bool TryTakeNext()
    {
        var next = ChildToRun;
        if (next < 0 || next >= Children.Count || Children[next].HasEndedInThisFrame)
            return false;

        _running = next;
        return true;
    }

    private void Reconsider()
    {
        var wanted = ChildToKeep(_running);
        for (var i = 0; i < _running && wanted == _running; i++)
            if (IsOutdated(Children[i]))
                wanted = i;
        if (wanted == _running)
            return;

        Children[_running].Interrupt();
        _running = -1;
        OnAborted(wanted);
    }

    private float SumOfUtilities()
    {
        var sum = 0f;
        foreach (var child in Children)
            sum += child.Utility;
        return sum;
    }
}

namespace Engine;

/// <summary>A step in the behaviour of something that decides for itself; see <see cref="TaskTree"/>.</summary>
public abstract class TreeTask
{
    private TaskTree? _tree;
    private int _endedTick = -1;
    private bool _isStarted;

    /// <summary>The result of its last frame; Inactive before its first one and after it was interrupted.</summary>
    public TaskResult Result { get; private set; }

    /// <summary>How much it would like to run, for parents that choose by it.</summary>
    public virtual float Utility => 0;

    protected TaskTree Tree => _tree ?? throw new InvalidOperationException($"{GetType().Name} is in no running tree.");
    protected GameObject GameObject => Tree.GameObject;
    protected Transform Transform => Tree.Transform;

    /// <summary>A task ends once a frame at most, or a tree of quick ones would never come to rest.</summary>
    internal bool HasEndedInThisFrame => _endedTick == Tree.Ticks;

    protected T? Get<T>()
        where T : class => GameObject.Get<T>();

    protected T Need<T>()
        where T : class => GameObject.Need<T>();

    /// <summary>Called once, before the tree runs for the first time.</summary>
    protected virtual void OnWake() { }

    protected virtual void OnStart() { }

    /// <summary>Called once a frame, from the one in which it starts.</summary>
    protected virtual TaskResult OnUpdate() => TaskResult.Success;

    /// <summary>Called after its last frame, or when it is interrupted.</summary>
    protected virtual void OnEnd() { }

    /// <summary>Called when the whole tree has ended.</summary>
    protected virtual void OnTreeEnd() { }

    internal virtual void Wake(TaskTree tree)
    {
        _tree = tree;
        _endedTick = -1;
        _isStarted = false;
        Result = TaskResult.Inactive;
        OnWake();
    }

    internal virtual void TellTreeEnd() => OnTreeEnd();

    internal TaskResult Update()
    {
        var result = TryUpdate();

        // The task may have switched the whole tree off. It has no result then.
        if (!_isStarted)
            return TaskResult.Running;

        Result = result;
        if (result != TaskResult.Running)
            End();
        return result;
    }

    internal void Interrupt()
    {
        if (!_isStarted)
            return;

        InterruptChildren();
        End();
        Result = TaskResult.Inactive;
    }

    /// <summary>Whether what it has decided would be decided otherwise now.</summary>
    internal virtual bool HasChanged(TaskAborts aborts) => false;

    /// <summary>Runs it out of turn: its turn in this frame may still come.</summary>
    private protected TaskResult Ask()
    {
        var result = Update();
        _endedTick = -1;
        return result;
    }

    private protected virtual void Begin() { }

    private protected virtual void InterruptChildren() { }

    /// <summary>
    /// A task that throws has failed: the others can still do something sensible, such as another attack.
    /// </summary>
    private TaskResult TryUpdate()
    {
        try
        {
            if (!_isStarted)
            {
                _isStarted = true;
                Begin();
                OnStart();
            }
            return OnUpdate();
        }
        catch (Exception error)
        {
            Game.Current.Report(error, Tree);
            InterruptChildren();
            return TaskResult.Failure;
        }
    }

    private void End()
    {
        _isStarted = false;
        _endedTick = Tree.Ticks;
        try
        {
            OnEnd();
        }
        catch (Exception error)
        {
            Game.Current.Report(error, Tree);
        }
    }
}

namespace Orlith;

/// <summary>Does one task after the other. A task that is out of date before its turn isn't done at all.</summary>
public sealed class Worker<T>
    where T : WorkerTask
{
    private readonly Semaphore _semaphore = new();
    private readonly ManagedQueue<T> _tasks = new();
    private bool _isProcessing;

    public Worker() => _semaphore.Unlocked += Process;

    /// <summary>The tasks whose turn is still to come.</summary>
    public IReadOnlyCollection<T> Tasks => _tasks;

    public T? CurrentTask { get; private set; }

    public int LockDepth => _semaphore.Value;

    public bool IsLocked => _semaphore.IsLocked;

    /// <returns>False if the task is waiting already, or the same one is being done.</returns>
    public bool RegisterTask(T newTask)
    {
        if (_tasks.Count == 0 && CurrentTask?.IsTheSameAs(newTask) == true)
            return false;
        if (_tasks.Contains(newTask))
        {
            Log.Error("Task already registered!");
            return false;
        }
        _tasks.Enqueue(newTask);
        Process();
        return true;
    }

    public void RemoveTask(Func<T, bool> predicate) => _tasks.RemoveAllMatching(predicate);

    public void ClearTasks() => _tasks.Clear();

    /// <summary>Keeps new tasks from beginning until each lock is open again.</summary>
    public void Lock() => _semaphore.Raise();

    public void Unlock() => _semaphore.Release();

    private void Process()
    {
        if (!IsLocked && !_isProcessing)
            ProcessAsync().Forget();
    }

    private async Task ProcessAsync()
    {
        _isProcessing = true;
        while (_tasks.Count > 0)
        {
            await Frames.Until(() => !IsLocked);
            if (ChooseNext() is not { } next)
                continue;
            CurrentTask = next;
            Begin(next);
            await Frames.Until(() => next.IsFinished);
            CurrentTask = null;
        }
        _isProcessing = false;
    }

    /// <summary>Starts a task. If it fails at once, the others go on.</summary>
    private static void Begin(T task)
    {
        try
        {
            if (task.IsValidTask)
                task.Execute();
            else
                task.Abort();
        }
        catch (Exception error)
        {
            Game.Current.Report(error, task);
            task.Fail();
        }
    }

    private T? ChooseNext()
    {
        while (RemovePair(1, static (earlier, later) => later.WouldCancel(earlier))) { }
        while (RemovePair(2, static (earlier, later) => later.IsTheSameAs(earlier))) { }
        return _tasks.Count > 0 ? _tasks.Dequeue() : null;
    }

    /// <summary>Removes a task and the one behind it if a later task makes both needless.</summary>
    /// <param name="distance">How many places the later task is behind the first.</param>
    private bool RemovePair(int distance, Func<T, T, bool> isNeedless)
    {
        T[] tasks = [.. _tasks];
        for (var i = 0; i + distance < tasks.Length; i++)
        {
            if (!isNeedless(tasks[i], tasks[i + distance]))
                continue;
            _tasks.Remove(tasks[i]);
            _tasks.Remove(tasks[i + 1]);
            return true;
        }
        return false;
    }
}

/// <summary>Something that a <see cref="Worker{T}"/> does. The task itself says when it has ended.</summary>
public abstract class WorkerTask
{
    public enum State
    {
        Idle,
        Running,
        Succeeded,
        Failed,
        Aborted,
    }

    public State CurrentState { get; private set; }

    public bool IsFinished => CurrentState > State.Running;

    /// <summary>Whether the task still makes sense when its turn has come. Otherwise it is passed over.</summary>
    public virtual bool IsValidTask => true;

    public virtual void Execute() => CurrentState = State.Running;

    public virtual void Abort() => CurrentState = State.Aborted;

    /// <summary>Whether this task would undo the earlier one, so that neither is needed.</summary>
    public virtual bool WouldCancel(WorkerTask other) => false;

    public virtual bool IsTheSameAs(WorkerTask other) => false;

    public void Success() => CurrentState = State.Succeeded;

    public void Fail() => CurrentState = State.Failed;
}

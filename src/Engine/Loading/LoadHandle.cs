using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// Something that is being loaded over several frames. Wait for it with <c>await</c>, with <see cref="Completed"/> or
/// by looking at it; release it when it is no longer needed.
/// </summary>
public class LoadHandle<T> : ILoad
    where T : class
{
    private readonly TaskCompletionSource<T> _done = new();
    private readonly Func<LoadHandle<T>, IEnumerator<LoadStep>> _begin;
    private readonly Action<T>? _undo;
    private IEnumerator<LoadStep>? _steps;
    private Action<LoadHandle<T>>? _completed;
    private Exception? _trouble;

    /// <param name="begin">
    /// The work in steps. It sets <see cref="Result"/>; if it throws afterwards, that result is a stand-in.
    /// </param>
    /// <param name="undo">What releasing does with a result.</param>
    internal LoadHandle(string key, Func<LoadHandle<T>, IEnumerator<LoadStep>> begin, Action<T>? undo = null)
    {
        Key = key;
        _begin = begin;
        _undo = undo;
    }

    /// <summary>Raised once when the load succeeds or fails. A handler that is added later is called at once.</summary>
    public event Action<LoadHandle<T>>? Completed
    {
        add
        {
            if (IsDone)
                value?.Invoke(this);
            else
                _completed += value;
        }
        remove => _completed -= value;
    }

    public string Key { get; }

    /// <summary>False once it is released.</summary>
    public bool IsValid { get; private set; } = true;

    /// <summary>True once it succeeded, failed or was released.</summary>
    public bool IsDone => _done.Task.IsCompleted;
    public bool Succeeded => _done.Task.IsCompletedSuccessfully;
    public bool Failed => _done.Task.IsFaulted;

    /// <summary>From 0 to 1, never falling.</summary>
    public float Progress { get; private set; }

    /// <summary>
    /// The loaded thing. After a failure it is a stand-in that is hard to overlook, where there is one.
    /// </summary>
    public T? Result { get; internal set; }
    public Exception? Error { get; private set; }

    /// <summary>Fails with <see cref="LoadException"/>; cancelled when the handle is released first.</summary>
    public Task<T> Task => _done.Task;

    public TaskAwaiter<T> GetAwaiter() => _done.Task.GetAwaiter();

    /// <summary>Does the rest of the work inside this call, whatever delay is simulated.</summary>
    /// <returns><see cref="Result"/>, so a stand-in after a failure.</returns>
    public T? Complete()
    {
        while (!IsDone)
            Advance();
        return Result;
    }

    /// <summary>Gives back what was loaded, or cancels the load. Releasing twice is harmless.</summary>
    public void Release()
    {
        if (!IsValid)
            return;
        IsValid = false;
        _steps?.Dispose();
        if (Result != null)
            _undo?.Invoke(Result);
        Result = null;
        _done.TrySetCanceled();
    }

    Exception? ILoad.Trouble
    {
        set => _trouble = value;
    }

    LoadStep ILoad.Advance() => Advance();

    /// <summary>To be called by the work at each point where it could fail.</summary>
    internal void MeetTrouble()
    {
        if (_trouble != null)
            throw _trouble;
    }

    private LoadStep Advance()
    {
        try
        {
            _steps ??= _begin(this);
            if (_steps.MoveNext())
            {
                Progress = MathF.Max(Progress, _steps.Current.Progress);
                return _steps.Current;
            }
            Succeed();
        }
        catch (Exception error)
        {
            Fail(error);
        }
        return default;
    }

    private void Succeed()
    {
        Progress = 1;
        if (!IsValid)
            return;
        _done.TrySetResult(Result!);
        Tell();
    }

    private void Fail(Exception error)
    {
        Progress = 1;
        Error = new LoadException(Key, error);
        Game.Current.Report(Error, Key);
        if (!_done.TrySetException(Error))
            return;

        // The failure is reported already, so the task need not report it again.
        _ = _done.Task.Exception;
        Tell();
    }

    private void Tell()
    {
        var completed = _completed;
        _completed = null;
        try
        {
            completed?.Invoke(this);
        }
        catch (Exception error)
        {
            Game.Current.Report(error, $"after loading {Key}");
        }
    }
}

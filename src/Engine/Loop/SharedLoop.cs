using System.Runtime.ExceptionServices;

namespace Engine;

/// <summary>
/// A loop that other cores help with if they are free. Unlike <see cref="Parallel"/> it never waits for helpers that
/// have not begun: while models are built, those stand behind hundreds of them.
/// </summary>
public sealed class SharedLoop : IThreadPoolWorkItem
{
    private readonly Action<int> _body;
    private readonly int _end;
    private int _next;
    private int _left;
    private Exception? _error;

    private SharedLoop(int start, int end, Action<int> body)
    {
        _body = body;
        _next = start;
        _end = end;
        _left = end - start;
    }

    /// <summary>
    /// Returns when the body was called for each number, even if one of the calls failed. It then throws that call's
    /// error.
    /// </summary>
    public static void Run(int start, int end, Action<int> body)
    {
        var loop = new SharedLoop(start, end, body);
        for (int helpers = Math.Min(Environment.ProcessorCount, end - start) - 1; helpers > 0; helpers--)
            ThreadPool.UnsafeQueueUserWorkItem(loop, preferLocal: false);
        loop.Work();
        SpinWait wait = default;
        while (Volatile.Read(ref loop._left) > 0)
            wait.SpinOnce();
        if (loop._error is { } error)
            ExceptionDispatchInfo.Throw(error);
    }

    void IThreadPoolWorkItem.Execute() => Work();

    private void Work()
    {
        for (int i = TakeNext(); i < _end; i = TakeNext())
            Do(i);
    }

    private int TakeNext() => Interlocked.Increment(ref _next) - 1;

    private void Do(int number)
    {
        try
        {
            _body(number);
        }
        catch (Exception error)
        {
            _error = error;
        }
        finally
        {
            Interlocked.Decrement(ref _left);
        }
    }
}

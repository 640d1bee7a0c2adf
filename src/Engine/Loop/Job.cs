using System.Linq.Expressions;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>An async method of a component that returns Job goes on after an await only while the component exists; otherwise the Job is cancelled. In static code it is a plain task.</summary>
[AsyncMethodBuilder(typeof(JobBuilder))]
public sealed class Job(Task task)
{
    public TaskAwaiter GetAwaiter() => task.GetAwaiter();

    public bool IsCompleted => task.IsCompleted;
    public bool IsCanceled => task.IsCanceled;

    public static implicit operator Task(Job j) => j.Task;

    internal Task Task => task;

    public void Forget() => task.Forget();
}

public struct JobBuilder
{
    AsyncTaskMethodBuilder _inner;
    Job? _job;

    public static JobBuilder Create() => new() { _inner = AsyncTaskMethodBuilder.Create() };

    public Job Task => _job ??= new Job(_inner.Task);

    public void Start<S>(ref S machine)
        where S : IAsyncStateMachine => _inner.Start(ref machine);

    public void SetStateMachine(IAsyncStateMachine machine) => _inner.SetStateMachine(machine);

    public void SetResult() => _inner.SetResult();

    public void SetException(Exception e) => _inner.SetException(e);

    public void AwaitOnCompleted<A, S>(ref A awaiter, ref S machine)
        where A : INotifyCompletion
        where S : IAsyncStateMachine
    {
        if (OwnerOf<S>.Get?.Invoke(machine) is not { } owner)
        {
            _inner.AwaitOnCompleted(ref awaiter, ref machine);
            return;
        }
        var guard = new Guard<A>(awaiter, owner);
        _inner.AwaitOnCompleted(ref guard, ref machine);
        guard.Link.Builder = _inner;
    }

    public void AwaitUnsafeOnCompleted<A, S>(ref A awaiter, ref S machine)
        where A : ICriticalNotifyCompletion
        where S : IAsyncStateMachine => AwaitOnCompleted(ref awaiter, ref machine);

    sealed class Link
    {
        public AsyncTaskMethodBuilder Builder;
    }

    readonly struct Guard<A>(A awaiter, Component owner) : INotifyCompletion
        where A : INotifyCompletion
    {
        public readonly Link Link = new();

        public void OnCompleted(Action go)
        {
            var link = Link;
            var o = owner;
            awaiter.OnCompleted(() =>
            {
                if (o.Exists())
                    go();
                else
                    link.Builder.SetException(new OperationCanceledException());
            });
        }
    }

    static class OwnerOf<S>
    {
        public static readonly Func<S, Component?>? Get = Make();

        static Func<S, Component?>? Make()
        {
            if (
                typeof(S).GetField("<>4__this", BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
                    is not { } f
                || !f.FieldType.IsAssignableTo(typeof(Component))
            )
                return null;
            var p = Expression.Parameter(typeof(S));
            return Expression
                .Lambda<Func<S, Component?>>(Expression.Convert(Expression.Field(p, f), typeof(Component)), p)
                .Compile();
        }
    }
}

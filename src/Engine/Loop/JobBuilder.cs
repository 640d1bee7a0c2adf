using System.Linq.Expressions;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>What the compiler builds the async methods of type <see cref="Job"/> with.</summary>
public struct JobBuilder
{
    private AsyncTaskMethodBuilder _inner;
    private Job? _job;

    public Job Task => _job ??= new Job(_inner.Task);

    public static JobBuilder Create() => new() { _inner = AsyncTaskMethodBuilder.Create() };

    public void Start<TMachine>(ref TMachine machine)
        where TMachine : IAsyncStateMachine => _inner.Start(ref machine);

    public void SetStateMachine(IAsyncStateMachine machine) => _inner.SetStateMachine(machine);

    public void SetResult() => _inner.SetResult();

    public void SetException(Exception error) => _inner.SetException(error);

    public void AwaitOnCompleted<TAwaiter, TMachine>(ref TAwaiter awaiter, ref TMachine machine)
        where TAwaiter : INotifyCompletion
        where TMachine : IAsyncStateMachine
    {
        if (OwnerOf<TMachine>.Get?.Invoke(machine) is not { } owner)
        {
            _inner.AwaitOnCompleted(ref awaiter, ref machine);
            return;
        }
        var guard = new Guard<TAwaiter>(awaiter, owner);
        _inner.AwaitOnCompleted(ref guard, ref machine);

        // Only now does the builder know its task. The guard needs it in a later frame at the earliest.
        guard.Link.Builder = _inner;
    }

    public void AwaitUnsafeOnCompleted<TAwaiter, TMachine>(ref TAwaiter awaiter, ref TMachine machine)
        where TAwaiter : ICriticalNotifyCompletion
        where TMachine : IAsyncStateMachine => AwaitOnCompleted(ref awaiter, ref machine);

    private sealed class Link
    {
        public AsyncTaskMethodBuilder Builder;
    }

    /// <summary>Stands between the awaited thing and the method, and lets it go on only while its component exists.</summary>
    private readonly struct Guard<TAwaiter>(TAwaiter awaiter, Component owner) : INotifyCompletion
        where TAwaiter : INotifyCompletion
    {
        public readonly Link Link = new();

        public void OnCompleted(Action goOn)
        {
            var link = Link;
            var component = owner;
            awaiter.OnCompleted(() =>
            {
                if (component.Exists())
                    goOn();
                else
                    link.Builder.SetException(new OperationCanceledException());
            });
        }
    }

    /// <summary>Reads the component that a method belongs to out of the method's compiled state.</summary>
    private static class OwnerOf<TMachine>
    {
        public static readonly Func<TMachine, Component?>? Get = Make();

        private static Func<TMachine, Component?>? Make()
        {
            const BindingFlags all = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
            var owner = typeof(TMachine).GetField("<>4__this", all);
            if (owner == null || !owner.FieldType.IsAssignableTo(typeof(Component)))
                return null;
            var machine = Expression.Parameter(typeof(TMachine));
            var read = Expression.Convert(Expression.Field(machine, owner), typeof(Component));
            return Expression.Lambda<Func<TMachine, Component?>>(read, machine).Compile();
        }
    }
}

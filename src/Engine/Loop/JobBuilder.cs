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

    /// <summary>
    /// Stands between the awaited thing and the method, and lets it go on only while its component exists.
    /// </summary>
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
        private const BindingFlags All = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

        public static readonly Func<TMachine, Component?>? Get = Make();

        private static Func<TMachine, Component?>? Make()
        {
            var machine = Expression.Parameter(typeof(TMachine));
            return Find(machine) is { } owner
                ? Expression.Lambda<Func<TMachine, Component?>>(owner, machine).Compile()
                : null;
        }

        /// <summary>
        /// Lambdas and local functions with captured variables reach the component through the objects that hold these.
        /// </summary>
        private static UnaryExpression? Find(Expression holder)
        {
            foreach (var field in holder.Type.GetFields(All))
            {
                bool isThis = field.Name == "<>4__this";
                if (isThis && field.FieldType.IsAssignableTo(typeof(Component)))
                    return Expression.Convert(Expression.Field(holder, field), typeof(Component));
                if (
                    (isThis || field.Name.StartsWith("CS$<>8__locals", StringComparison.Ordinal))
                    && field.FieldType.IsDefined(typeof(CompilerGeneratedAttribute))
                    && Find(Expression.Field(holder, field)) is { } outer
                )
                    return outer;
            }
            return null;
        }
    }
}

namespace Velmora;

public interface IPushSource<in T>
{
    void Push(T objToPool);
}

public interface IPopSource<out T>
{
    bool CanPop { get; }

    T Pop();
}

public interface IPool<T> : IPushSource<T>, IPopSource<T>, IEnumerable<T>
{
    int Count { get; }

    /// <summary>A waiting object. 0 is the one that has waited longest.</summary>
    T this[int i] { get; }
}

[Arities]
public interface IResolveSource<out T, in TP>
{
    T Resolve(TP param);
}

namespace Velmora;

public interface IContainerProperties<out T>
{
    /// <summary>The objects that are in use, in the order in which they were handed out.</summary>
    IEnumerable<T> Active { get; }

    /// <summary>The objects that wait. The last one goes first.</summary>
    IEnumerable<T> Pooled { get; }
}

[Arities]
public interface IContainer<T, in TP> : ILightweightContainer<T, TP>, IContainerProperties<T>;

/// <summary>Remembers the objects that it has handed out.</summary>
public abstract class AbstractContainer<T> : AbstractLightweightContainer<T>, IContainerProperties<T>
{
    private readonly List<T> _active = [];

    public IEnumerable<T> Active => _active;

    public IEnumerable<T> Pooled => Waiting;

    public override void Push(T item)
    {
        base.Push(item);
        _active.Remove(item);
    }

    protected T AddResolvedItemFluent(T item)
    {
        _active.Add(item);
        return item;
    }
}

/// <summary>A <see cref="LightweightContainer{T, TP}"/> that knows which objects are in use.</summary>
[Arities]
public sealed class Container<T, TP>(IFactory<T, TP> factory) : AbstractContainer<T>, IContainer<T, TP>
{
    public Container(Func<TP, T> factory)
        : this(new FuncFactory<T, TP>(factory)) { }

    public T Resolve(TP param) => AddResolvedItemFluent(Waiting.CanPop ? Waiting.Pop() : factory.Create(param));
}

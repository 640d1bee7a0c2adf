namespace Velmora;

[Arities]
public interface ILightweightContainer<T, in TP> : IPushSource<T>, IResolveSource<T, TP>;

/// <summary>Keeps the objects that are pushed back to it.</summary>
public abstract class AbstractLightweightContainer<T> : IPushSource<T>
{
    private protected readonly Pool<T> Waiting = new();

    public virtual void Push(T item) => Waiting.Push(item);
}

/// <summary>
/// Hands out plain objects: those that came back before new ones. It does not remember which are in use.
/// </summary>
public class LightweightContainer<T>(IFactory<T> factory) : AbstractLightweightContainer<T>, ILightweightContainer<T>
{
    public LightweightContainer(Func<T> factory)
        : this(new FuncFactory<T>(factory)) { }

    public virtual T Resolve() => Waiting.CanPop ? Waiting.Pop() : factory.Create();
}

/// <summary>
/// Does the same for objects that are made from arguments. Those that came back are handed out as they are.
/// </summary>
[Arities(least: 2)]
public class LightweightContainer<T, TP>(IFactory<T, TP> factory)
    : AbstractLightweightContainer<T>,
        ILightweightContainer<T, TP>
{
    public LightweightContainer(Func<TP, T> func)
        : this(new FuncFactory<T, TP>(func)) { }

    public T Resolve(TP param) => Waiting.CanPop ? Waiting.Pop() : factory.Create(param);
}

namespace Orlith;

/// <summary>
/// Keeps plain objects to use them again. The pool knows which are in use, so that none comes back twice.
/// </summary>
public abstract class BaseObjectPool<T>
{
    private readonly Stack<T> _stack = new();
    private readonly List<T> _objectsInUse = [];

    /// <summary>The number of objects that were made and not thrown away.</summary>
    public virtual int Count { get; private set; }

    public virtual int Active => Count - Inactive;

    public virtual int Inactive => _stack.Count;

    /// <summary>
    /// The number of unused objects that are kept at most; 0 keeps all. Others are thrown away when they come back.
    /// </summary>
    public virtual uint MaximumInactiveElements { get; set; }

    public virtual T Get()
    {
        var element = TakeInactive();
        _objectsInUse.Add(element);
        OnObjectTaken(element);
        return element;
    }

    /// <summary>Makes objects until this many are unused.</summary>
    public virtual void Populate(int size)
    {
        while (Inactive < size)
            _stack.Push(Create());
    }

    public virtual void Release(T element)
    {
        if (!_objectsInUse.Remove(element))
            return;

        OnObjectReturned(element);
        if (MaximumInactiveElements == 0 || Inactive < MaximumInactiveElements)
            _stack.Push(element);
        else
            Discard(element);
    }

    /// <summary>Throws away the unused objects.</summary>
    public virtual void Clear()
    {
        while (_stack.TryPop(out var element))
            Discard(element);
    }

    protected abstract T CreateElement();

    protected abstract void DestroyElement(T element);

    protected virtual void OnObjectTaken(T element) { }

    protected virtual void OnObjectReturned(T element) { }

    private T TakeInactive()
    {
        while (_stack.TryPop(out var element))
        {
            if (element is not null)
                return element;
            Count--;
        }
        return Create();
    }

    private T Create()
    {
        Count++;
        return CreateElement();
    }

    private void Discard(T element)
    {
        Count--;
        DestroyElement(element);
    }
}

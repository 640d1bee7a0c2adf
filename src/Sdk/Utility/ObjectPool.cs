namespace Orlith;

/// <param name="elementCreator">Makes an object; null uses the constructor without arguments.</param>
/// <param name="elementResetter">Called for each object that comes back.</param>
public sealed class ObjectPool<T>(
    Func<T>? elementCreator = null,
    Action<T>? elementDestructor = null,
    Action<T>? elementResetter = null
) : BaseObjectPool<T>
{
    protected override T CreateElement() => elementCreator != null ? elementCreator() : Activator.CreateInstance<T>();

    protected override void DestroyElement(T element) => elementDestructor?.Invoke(element);

    protected override void OnObjectReturned(T element) => elementResetter?.Invoke(element);
}

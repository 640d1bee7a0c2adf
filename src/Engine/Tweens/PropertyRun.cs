namespace Engine;

/// <summary>
/// Changes a value of an object. The functions get the object, so they can be static and make no garbage.
/// </summary>
internal sealed class PropertyRun<TTarget, T> : ValueRun<T>
    where TTarget : class
{
    public Func<TTarget, T> Get { get; set; } = null!;
    public Action<TTarget, T> Set { get; set; } = null!;

    protected override void ReadStart() => From = Get((TTarget)Target!);

    protected override void Write(T value) => Set((TTarget)Target!, value);
}

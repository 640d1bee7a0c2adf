namespace Engine;

/// <summary>Changes a value by two callbacks. Without a getter it begins at a given value.</summary>
internal sealed class CallbackRun<T> : ValueRun<T>
{
    public Func<T>? Get { get; set; }
    public Action<T>? Set { get; set; }

    public override void Recycle()
    {
        Get = null;
        Set = null;
        base.Recycle();
    }

    protected override void ReadStart()
    {
        if (Get != null)
            From = Get();
    }

    protected override void Write(T value) => Set!(value);
}

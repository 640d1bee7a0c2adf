namespace Engine;

/// <summary>Moves one value from where it is to an end value.</summary>
internal abstract class ValueRun<T> : TweenRun
{
    public T From { get; set; } = default!;
    public T To { get; set; } = default!;

    protected abstract void Write(T value);

    protected override void Show(float value)
    {
        var mixed = Interpolation<T>.Mix(From, To, value);
        Write(Snaps ? Interpolation<T>.Round(mixed) : mixed);
    }
}

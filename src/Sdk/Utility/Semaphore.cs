namespace Orlith;

/// <summary>Counts who holds something. It is about nested holds on the main thread and keeps no thread waiting.</summary>
public sealed class Semaphore
{
    /// <summary>The first one holds it.</summary>
    public event Action? Locked;

    /// <summary>The last one has let go.</summary>
    public event Action? Unlocked;

    public int Value { get; private set; }

    public bool IsLocked => Value != 0;

    public bool IsUnlocked => Value == 0;

    public void Raise()
    {
        if (Value++ == 0)
            Locked?.Invoke();
    }

    public void Release()
    {
        if (Value == 0)
            Exceptions.Throw(new InvalidOperationException("Semaphore exception: Value is 0 when trying to release"));
        else if (--Value == 0)
            Unlocked?.Invoke();
    }
}

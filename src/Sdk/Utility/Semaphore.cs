namespace Orlith;

/// <summary>
/// Counts how often something is locked, for nested locks on the main thread. No thread ever waits for it.
/// </summary>
public sealed class Semaphore
{
    /// <summary>Raised with the first lock.</summary>
    public event Action? Locked;

    /// <summary>Raised when the last lock is open again.</summary>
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

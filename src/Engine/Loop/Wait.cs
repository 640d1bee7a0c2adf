namespace Engine;

/// <summary>What a routine yields; <c>default</c> is the next frame.</summary>
public readonly struct Wait
{
    internal readonly WaitKind Kind;

    /// <summary>The condition, routine, task or iterator to wait for.</summary>
    internal readonly object? Other;

    private readonly double _at;
    private readonly bool _isReal;

    private Wait(WaitKind kind, double at = 0, bool isReal = false, object? other = null)
    {
        Kind = kind;
        Other = other;
        _at = at;
        _isReal = isReal;
    }

    public static Wait Frame => default;
    public static Wait PhysicsStep => new(WaitKind.PhysicsStep);

    /// <summary>Waits until the picture has been drawn.</summary>
    public static Wait EndOfFrame => new(WaitKind.EndOfFrame);

    /// <summary>Waits for seconds of game time.</summary>
    public static Wait Seconds(float seconds) => new(WaitKind.Frame, Time.Now + seconds);

    public static Wait RealSeconds(float seconds) => new(WaitKind.Frame, Time.RealNow + seconds, isReal: true);

    /// <summary>Checks the condition once a frame, first in the next one.</summary>
    public static Wait Until(Func<bool> test) => new(WaitKind.Frame, other: test);

    public static Wait For(Routine routine) => new(WaitKind.Frame, other: routine);

    public static Wait For(Task task) => new(WaitKind.Frame, other: task);

    /// <summary>Runs another body first, from this call on and as part of the same routine.</summary>
    public static Wait For(IEnumerator<Wait> nested) => new(WaitKind.Frame, other: nested);

    internal bool IsOver(Clock clock) =>
        Other switch
        {
            null => (_isReal ? clock.RealNow : clock.Now) >= _at - 1e-6,
            Func<bool> test => test(),
            Routine routine => routine.IsDone,
            Task task => task.IsCompleted,
            _ => true,
        };
}
